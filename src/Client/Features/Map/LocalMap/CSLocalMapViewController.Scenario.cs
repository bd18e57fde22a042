using System.Numerics;
using ZPGUIManager;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>A front of the campaign: its positions, and which of them can be attacked.</summary>
public sealed partial class CSLocalMapViewController
{
    const long LevelsWellBelow = 2;

    /// <summary>Positions this many levels below the player bring hardly any rewards. They only count if a mission asks for victories.</summary>
    const long LevelsFarBelow = 6;

    const string AttackableSign = "CompulsorySprite/Etc/World_MAttackable_Sign";
    const string ChosenSign = "Utils/SELECT_02";
    const long WithoutName = 1;

    /// <summary>On the first front, positions with higher ids are only fought as part of the story.</summary>
    const long LastShownOnFirst = 100;

    /// <summary>Beside a troop. Above its head, the sign would be on the next island.</summary>
    static readonly Vector3 SignPlace = new(19, 3, -7);

    static readonly Vector3 ArrowPlace = new(-23, -3.2f, -2);

    static readonly Vector3 RingPlace = new(0, -GlobalVar.CONST_SECNARIO_SPRITE_MARGIN * CSCameraManager.WorldUnit, 3);

    [OpensMap(BGMapState.BGMapS_Scenario)]
    void OpenFront()
    {
        OpenMap(Tables.GetCSVData("Nation", "NAT_BG", PlayedFront));
        MakeScenarioObject(PlayedFront);
        FrontSign.Open_5293_WIN_GoToWarScenario();
        if (PlayedFront > FrontRules.Ternholm)
            CSSoundController.Instance.AddAudioSource(null, "Effect/UI2/UI_CitySelect_Fortress_01");
    }

    [ClosesMap(BGMapState.BGMapS_Scenario)]
    static void CloseFront() => MissionOffers.Instance.ClearQuestDialog();

    /// <summary>Called when the server has led the player to another front.</summary>
    [OnVarChanged(_FIN_LAST_PLAYSCENARO_NATID)]
    static void FrontChanged(long front, long before)
    {
        if (front != before)
            Game.Current.AtEndOfStep(ShowOtherFront);
    }

    static void ShowOtherFront()
    {
        if (CSPlayer.Instance.CurBGMapState == BGMapState.BGMapS_Scenario
            && CSBackGroundViewController.Instance.ChangeState(BGMapState.BGMapS_Scenario))
            GUIManager.Instance.DeleteToggledUI();
    }

    /// <summary>Called when a position was won or the castle has grown. This can make other positions visible.</summary>
    [OnVarChanged(_FIN_TROOPS_POS_WIN)]
    [OnVarChanged(_FIN_PC_BLD_LV)]
    void UpdateFront()
    {
        if (CSPlayer.Instance.CurBGMapState != BGMapState.BGMapS_Scenario)
            return;
        DeleteAllLocalMapViewObject();
        MakeScenarioObject(PlayedFront);
        MarkPosition();
    }

    void MakeScenarioObject(long front)
    {
        if (Own.GetNation(front) is not { } nation)
            return;
        foreach (var (position, _) in nation.TroopsPositions)
        {
            if (IsThere(position) && (front != FrontRules.Ternholm || position <= LastShownOnFirst))
                AddPosition(front, position);
        }
    }

    /// <summary>Whether a position is visible. Some are hidden until others are won or the castle has grown.</summary>
    static bool IsThere(long position)
    {
        var (castle, needed) = (CSPlayer.Instance.Level, Position("TPOS_REQ_SPAWN_CASTLE_LV", position));
        return (castle == 0 || castle >= needed) && IsWonOrNone(Position("TPOS_REQ_SPAWN", position));
    }

    void AddPosition(long front, long position)
    {
        var made = MakeSpriteObject(
            Tables.GetCSVData("TroopsPosition", "TPOS_SPR", position) ?? "", position,
            Position("TPOS_POS_X", position), Position("TPOS_POS_Y", position) - GlobalVar.CONST_SECNARIO_SPRITE_MARGIN);
        if (made is null)
            return;
        (made.SPType, made.Par1, made.Par2) = (SpriteObjectType.SPOT_ScenarioNat, front, position);
        if (Position("TPOS_TYPE", position) != WithoutName)
            CWorldMapViewController.MakeObjectName(made, NameOfPosition(position));
        made.Lit += isOn => MarkPosition(isOn ? made : null);
        if (Own.IsClearTroopsPos(front, position))
        {
            (made.Rest, made.Hover) = ("Lose", "Lose_Hover");
            return;
        }
        made.Lit += isOn => ShowSpeech(position, isOn);
        // Only the next position on the road has a sign.
        if (IsAttackableTroops(position, out _))
            CSCharacterObjectInfoManager.Instance.AttatchSprite(made, AttackableSign, SignPlace, isSign: true);
        else
            (made.Rest, made.Hover) = ("IdleStand", "IdleHover");
    }

    static CSObjectSprite? FindPosition(long position) => Find(Tables.GetCSVData("TroopsPosition", "TPOS_SPR", position), position);

    static string NameOfPosition(long position) => CSVDataParser.Instance.GetKoreanName("TroopsPosition", "TPOS_STRING", position) ?? "";

    /// <summary>Whether the front on the map has an enemy who can be attacked and isn't beaten.</summary>
    public static bool HasNextPosition => CSCharacterObjectInfoManager.Instance.FindObjectInfo(AttackableSign) != null;

    /// <summary>Shows a ring around the position under the pointer, or else around the one whose window is open.</summary>
    public void MarkPosition(CSObjectSprite? pointed = null)
    {
        var things = CSCharacterObjectInfoManager.Instance;
        things.DeleteSpriteObject(ChosenSign);
        if (pointed is null && GoToWarWindow.PositionInView is > 0 and var chosen)
            pointed = FindPosition(chosen);
        if (pointed.Exists())
            things.AttatchSprite(pointed, ChosenSign, RingPlace);
    }

    /// <summary>Shows new players whom to attack next. Called every second.</summary>
    public static void CheckScenarioObject(long front)
    {
        var isLed = front is FrontRules.Ternholm or FrontRules.PetrelStack || LessonPointers.IsLed;
        if (!isLed || CSQuestUpdate.Instance.HasOfferHere || RewardPointers.IsRewardDue || BarracksPointers.IsTired || ResultWindow.IsBattleResultOpen)
            return;
        if (SpentOrders.AreSpent)
        {
            SpentOrders.Tell();
            return;
        }
        var troop = WhomToFight(front);
        if (troop is null && HasNextPosition && FrontSign.WayOn is null)
            Defeats.Rest();
        if (troop is not null && !MapArrows.IsHavingArrowBtns() && MissionOffers.Instance.IsPossibleAttatchSpriteArrow())
            MapArrows.PointAt(troop, ArrowPlace);
    }

    /// <summary>The troop that the player should attack: the next one on the road, or an easier one if he is too weak for that; null for none.</summary>
    internal static CSObjectSprite? WhomToFight(long front)
    {
        var next = CSCharacterObjectInfoManager.Instance.FindObjectInfo(AttackableSign)?.Owner.Parent?.Get<CSObjectSprite>();
        if (next is null ? !ShallRepeat : !Defeats.IsTooStrong(next.Par2))
            return next;
        return EasierOn(front)
            .Select(FindPosition)
            .FirstOrDefault(troop => troop != null) ?? (FrontSign.WayBack is null && next is not null && !Defeats.IsHopeless(next.Par2) ? next : null);
    }

    /// <summary>
    /// The positions of a front that the player can attack again today. Those well below his level come first, from the highest to the lowest, then the
    /// others, from the lowest to the highest. After a defeat, the others are left out if the front before has positions well below his level: battles there
    /// are shorter and bring nearly as much.
    /// </summary>
    internal static IEnumerable<long> EasierOn(long front)
    {
        var before = GetPreNationIDOnScenario(front);
        var isBetterBefore = Defeats.Hurt && before > FrontRules.Ternholm && RepeatableOn(before).Any(IsWellBelow);
        return RepeatableOn(front).Where(position => !isBetterBefore || IsWellBelow(position))
            .OrderBy(position => IsWellBelow(position) ? -Position("TPOS_LV", position) : Position("TPOS_LV", position));
    }

    static bool IsWellBelow(long position) => Position("TPOS_LV", position) < CSPlayer.Instance.Level - LevelsWellBelow;

    static IEnumerable<long> RepeatableOn(long front) => (Own.GetNation(front)?.TroopsPositions.AsEnumerable() ?? [])
        .Where(one => one.Value.GetVarValue(_FIN_TROOPS_POS_WIN) > 0
            && (Position("TPOS_LV", one.Key) > CSPlayer.Instance.Level - LevelsFarBelow || MissionTexts.IsAskedFor(Deed.WinBattle))
            && !Defeats.IsTooStrong(one.Key)
            && (one.Value.GetVarValue(_FIN_TROOPS_POS_TODAY_LEFT) > 0 || IsOfYesterday(one.Value)))
        .Select(one => one.Key);

    static void ShowSpeech(long position, bool isOn)
    {
        if (isOn)
            SpeechBalloon.MakeNPCDialLog(position);
        else
            SpeechBalloon.CloseNPCDialLog();
    }

    /// <summary>Whether the record of a position was last updated on another day.</summary>
    static bool IsOfYesterday(IVarRecord position) => GlobalInfo.Instance.GetPassedDay(position.GetCount(_FIN_TROOPS_LASTUPDATED_TURN)) > 0;

    /// <summary>Opens the window about a position. If its record is from another day, requests the present one first.</summary>
    [OnSpriteClicked(SpriteObjectType.SPOT_ScenarioNat)]
    static void OnTroopsClicked(long front, long position)
    {
        if (Own.GetTroopsPos(front, position) is not { } record)
            return;
        if (CSPlayer.Instance.IsGM)
        {
            var numbers = $"[GM] NID = {front}, TPOS_ID = {position}, TPOS_NAME = {NameOfPosition(position)}, LV = {Position("TPOS_LV", position)}";
            CSChatManager.Instance.Update_Chat(ChatType.NORMAL, ChatChannel.GM, numbers);
        }
        GoToWarWindow.Instance.Wanted = position;
        if (IsOfYesterday(record))
            CSGameConnector.Instance.Request(PacketCommandID.PCCOMMAND_CG_UPDATE_SCE_CON_COUNT_PAR2, front, position);
        else
            GoToWarWindow.OpenAssetUI_5292_WIN_GoToWarEnemyCorps(front, position);
    }
}
