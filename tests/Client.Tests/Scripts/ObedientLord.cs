using System.Numerics;
using Larkon.Engine;
using Larkon.Shared;
using ZPGUIManager;

namespace Larkon.Client.Tests;

/// <summary>Plays for a new player who does only what the game points at or asks for.</summary>
sealed class ObedientLord(TestGame game)
{
    public const string Battled = "a battle";

    const int PatientSeconds = 120;

    readonly List<string> deeds = [];
    readonly (DateTimeOffset Realm, DateTime Device) begun = (game.Realm.Clock.Now, game.Host.Clock.Now);

    static CSBattleObjectMgr Battle => CSBattleObjectMgr.Instance;

    static CSPlayer Player => CSPlayer.Instance;

    public static long Castle => Player.GetBuildingLV(GlobalVar.MainBuildingID);

    /// <summary>How many seconds the player had nothing to do before his last action.</summary>
    public double Idle { get; private set; }

    /// <summary>The id of the player's last battle.</summary>
    public long Fought { get; private set; }

    /// <summary>The player's last action, such as the name of the control that he clicked.</summary>
    public string Deed { get; private set; } = "";

    /// <summary>The player's last actions and the texts on the screen, for the messages of failed tests.</summary>
    public string Road => string.Join('\n', deeds.TakeLast(30)) + "\n" + game.Screen;

    /// <summary>Logs in and waits for the first dialog.</summary>
    public void Begin()
    {
        game.EnterRealm();
        for (var waited = 0; !game.Sees("5460_BTN_SkipAll"); waited++)
        {
            Assert.True(waited < 240, game.Screen);
            Pass(0.5);
        }
    }

    /// <summary>Waits until the game asks for something, and does it.</summary>
    /// <returns>False if there was nothing to do for two minutes.</returns>
    public bool GoOn()
    {
        const double look = 1.1;
        var deed = "";
        for (Idle = 0; deed == ""; Idle += look)
        {
            if (Idle > PatientSeconds)
                return false;
            Pass(look);
            try
            {
                deed = Follow();
            }
            catch (InvalidOperationException failure)
            {
                throw new InvalidOperationException($"{failure.Message}\n{Road}", failure);
            }
        }
        Deed = deed;
        deeds.Add($"{State()}: {deed}");
        Assert.True(deeds.Count < 40 || deeds.TakeLast(40).Distinct().Count() > 3, $"He walks in a circle.\n{Road}");
        return true;
    }

    static string State()
    {
        var missions = Player.MyNation!.QuestIngs.Where(one => !Player.MyNation.IsAchieveQuest(one.Key)).Select(one => one.Key);
        return $"Castle {Castle}, power {Player.GetPlayerData(0, ENUMLIST._FIN_PC_ATTACK_POWER)}, fame {Player.GetPlayerData(0, ENUMLIST._FIN_PC_FAME)}, "
            + $"silver {Player.GetPlayerData(0, ENUMLIST._FIN_PC_SILVER)}, soldiers {Player.GetPlayerData(0, ENUMLIST._FIN_PC_TROOPS)}, orders {Player.GetPlayerData(0, ENUMLIST._FIN_PC_ORDER)}, missions {string.Join(' ', missions)}";
    }

    string Follow()
    {
        // The card of a new commander is shown, and closes by itself.
        if (game.Sees("5558_PIC_Cmd"))
            return "";
        // The player neither spends gold nor marches without soldiers.
        if (game.Sees("160_LBL_Message") && game.Text("160_LBL_Message") is var question && (question.Contains("gold") || question.Contains("nobody in the barracks")))
            return Click("160_BTN_Cancel");
        if (game.Sees("161_LBL_Message") && game.Text("161_LBL_Message").Split(' ')[0] is "Sell" or "Swear" or "Give")
            return Click("161_BTN_Select");
        foreach (var answer in new[] { "5460_BTN_SkipAll", "5471_BTN_End", "5472_BTN_End", "5475_BTN_End", "5477_BTN_End", "140_BTN_Confirm", "141_BTN_Confirm", "160_BTN_Select", "5326_BTN_End", "5560_BTN_RanSelect", "5608_BTN_End" })
        {
            if (!game.Sees(answer))
                continue;
            Click(answer);
            // After a lesson in a battle, the player points at an enemy.
            if (answer == "5471_BTN_End" && Enemies.FirstOrDefault().Value?.BattleWindow is { } enemy)
                PointAt(enemy);
            return answer;
        }
        if (Player.PlayerSpecialState == SPECIALSTATE.TBattle && Player.GetPlayerData(0, ENUMLIST._FIN_PC_OPTION_ENTRUST) == 1)
            return Watch();
        if (Player.PlayerSpecialState == SPECIALSTATE.TBattle)
            return Battle.PlayerAttackTurn && !Battle.ForceOffDetectMouseOnBattle ? Strike() : "";
        if (new[] { "5322_BTN_ResultOccupation", "5321_BTN_ResultOccupation" }.FirstOrDefault(game.Sees) is { } read)
            return Click(read);
        if (Pointed() is { } frame)
        {
            var target = frame.Target;
            if (target is PnxSlot place && CursorHints.Instance.IsDispositionTutorialUI)
            {
                game.Drag(CursorHints.WithoutPlace(game.Get<PnxWindow>("5554_WIN_Troops"))!, place);
                return "a commander to his place";
            }
            var button = frame.Quest is >= GameConstants.CONST_TUTORIAL_TEMPQUESTID_RE and <= GameConstants.CONST_TUTORIAL_TEMPQUESTID_RN ? PointerButton.Right : PointerButton.Left;
            game.Click(target is PnxButton or PnxToggle ? target : target.Owner.GetAbove<PnxSlot>() ?? target, button);
            return $"{target.Name} for {frame.Quest}";
        }
        if (game.Sees("5486_BTN_SenseSkip"))
            return Click("5486_BTN_SenseSkip");
        if (game.Sees("5520_BTN_Confirm"))
            return Click("5520_BTN_Confirm");
        if (game.Sees("5292_BTN_Corps") && game.Get("5292_BTN_Corps").Enabled)
            return Click("5292_BTN_Corps");
        if (game.Game.Scene.All<Nod>().Select(arrow => arrow.Owner.Parent?.Get<CSObjectSprite>()).FirstOrDefault(thing => thing is not null) is { } pointedAt)
            return ClickSprite(pointedAt);
        if (Player.CurBGMapState == BGMapState.BGMapS_Scenario && BarracksPointers.MayMarch && !Defeats.IsDone && CSCharacterObjectInfoManager.Instance.FindObjectInfo("CompulsorySprite/Etc/World_MAttackable_Sign") is { } sign)
            return ClickSprite(sign.Owner.Parent!.GetAbove<CSObjectSprite>()!);
        if (new[] { "g46_3_1_3_1_EnterBtn", "g46_2_0_0_Arrow", "g46_5_2_4_LeaveBtn" }.FirstOrDefault(game.SeesWidget) is { } way)
        {
            game.ClickWidget(way == "g46_2_0_0_Arrow" ? "g46_2_0_Icon" : way);
            return way;
        }
        if (Player.CurBGMapState == BGMapState.BGMapS_Jewel_Nation && CSBackGroundViewController.Instance.ChangeState(BGMapState.BGMapS_MYCity))
            return "the way out of the mine";
        return "";
    }

    static HighlightFrame? Pointed() => GUIManager.Instance.OpenWindows.Select(GUIManager.Instance.FindGUIWindow)
        .Select(window => window?.GetControlByType<HighlightFrame>()).FirstOrDefault(frame => frame is { IsWanted: true });

    string Click(string name)
    {
        game.Click(name);
        return name;
    }

    /// <summary>
    /// Attacks the weakest enemy in reach: with the most expensive skill if he has more than half of his soldiers, otherwise with the cheapest. If none is in
    /// reach, the commander moves forward or waits. After the first campaign the commanders fight automatically.
    /// </summary>
    string Strike()
    {
        const long firstCampaign = 120;
        if (Player.GetPlayerData(firstCampaign, ENUMLIST._FIN_NAT_CLEAR) == 1 && Player.GetPlayerData(0, ENUMLIST._FIN_PC_OPTION_ENTRUST) != 1)
            return Click("WIN_TGL_Entrust");
        foreach (var (id, enemy) in Enemies.OrderBy(one => Battle.GetCurForceOrHp(one.Key)))
        {
            PointAt(enemy.BattleWindow!);
            var skills = OfferedAt(enemy).GetControlByTypes<PnxButton>().FindAll(skill => skill is { IsShown: true, Enabled: true } && skill.Name.StartsWith("693_BTN_Skill", StringComparison.Ordinal));
            if (skills.Count == 0)
                continue;
            game.Click(2 * Battle.GetCurForceOrHp(id) > Battle.GetMaxForceOrHp(id) ? skills.MaxBy(Price)! : skills.MinBy(Price)!);
            return "a blow";
        }
        var own = Battle.GetBattleObject(Battle.CurAttackerID)!;
        PointAt(own.BattleWindow!);
        game.Click(new[] { "692_BTN_Act_3", "692_BTN_Act_1" }.Select(OfferedAt(own).GetControl).First(act => act is { IsShown: true, Enabled: true })!);
        return "a step";
    }

    static long Price(PnxControl skill) => CSVDataParser.Instance.GetCSVIntData("Skill_Active", "ASK_USE_BACT", skill.VarKeyValue);

    static IEnumerable<KeyValuePair<long, CSBattleObject>> Enemies =>
        Battle.Battledata.BattleObjects.Where(one => one.Value is { BOType: KXTarget.ANOTHER_01, BattleWindow: not null });

    /// <summary>The window with the actions for a fighter: his card or, on phones, a separate window.</summary>
    static PnxWindow OfferedAt(CSBattleObject fighter) =>
        GUIManager.Instance.OpenWindows.Select(GUIManager.Instance.FindGUIWindow).FirstOrDefault(window => window?.Name.EndsWith("_WIN_BattleGroupAct", StringComparison.Ordinal) == true) ?? fighter.BattleWindow!;

    void PointAt(PnxWindow card)
    {
        game.MoveTo(card.Rect.Position + new Vector2(20, 80));
        if (!game.Game.Router.IsFinger)
            return;
        game.Press();
        game.Release();
    }

    /// <summary>Waits until a battle ends in which the commanders fight automatically.</summary>
    string Watch()
    {
        const int mostSeconds = 600;
        Fought = Battle.VarValue(ENUMLIST._FIN_BTL_ID);
        for (var seconds = 0; Player.PlayerSpecialState == SPECIALSTATE.TBattle; seconds++)
        {
            Assert.True(seconds < mostSeconds, game.Screen);
            Pass(1);
        }
        return Battled;
    }

    string ClickSprite(CSObjectSprite thing)
    {
        var sprite = thing.Sprite!;
        game.MoveTo(CSCameraManager.Instance.MainCamera!.WorldToScreen(sprite.Owner.WorldPosition + new Vector3(sprite.Centre, 0)));
        game.Press();
        game.Release();
        return thing.Owner.Name;
    }

    /// <summary>Runs the game and the realm. The realm's clock also catches up with the time that clicks have taken.</summary>
    void Pass(double seconds)
    {
        for (var step = 0; step < seconds / Clock.Step; step++)
        {
            game.Step();
            game.Realm.Clock.Now = begun.Realm + (game.Host.Clock.Now - begun.Device);
        }
    }
}
