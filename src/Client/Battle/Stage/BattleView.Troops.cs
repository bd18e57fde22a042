using System.Numerics;
using ZPGUIManager;
using static Larkon.Client.CSBattleObjectMgr;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>The troops on the stage. Each commander's troop is created once, and then only shown and hidden.</summary>
public partial class BattleView
{
    /// <summary>Seconds for which a troop stays after it was sent off: its commander may strike back, or get help again.</summary>
    const float LeaveDelay = 0.7f;

    const long CampaignColours = 5;

    /// <summary>Seconds for which fallen soldiers are shown. The scene of a fallen commander lasts <see cref="FallenCommanderFor"/>.</summary>
    const float FallenFor = 1.5f;

    protected const float FallenCommanderFor = 2.5f;

    readonly Dictionary<long, BattleTroop> troops = [];

    /// <summary>The number of soldiers that the stage shows for each commander. The server's numbers are ahead of it.</summary>
    readonly Dictionary<long, long> shownForce = [];

    protected static CSPlayer Player => CSPlayer.Instance;

    protected static GUIManager GUI => GUIManager.Instance;

    /// <summary>Creates a hidden troop for a commander.</summary>
    public void LoadBattleSrpiteAll(long cmd_id, bool isLeft) => LoadBattleSrpite(cmd_id, isLeft ? PositionType.Left : PositionType.Right);

    /// <inheritdoc cref="LoadBattleSrpiteAll"/>
    public void LoadBattleSrpite(long cmd_id, PositionType position)
    {
        var tables = CSVDataParser.Instance;
        var kind = Player.GetPlayerData(cmd_id, _FIN_CUR_TMOS);
        var name = CmdSpriteName(tables.GetCSVData("Commander", "CMD_SPR", cmd_id), position, cmd_id);
        if (troops.ContainsKey(cmd_id) || BattleTroop.Make(Owner, cmd_id, name, tables.GetCSVData("Mos", "MOS_SPR", kind),
            kind, CountryOf(position)) is not { } troop)
            return;
        if (troops.Count == 0 && CSCameraManager.Instance.EffectCamera is { } still)
        {
            var ahead = new SceneObject(nameof(TroopsAhead), Owner) { WorldPosition = still.Owner.WorldPosition + new Vector3(0, 0, still.Distance) };
            ahead.Add(new TroopsAhead { Expected = Expected });
        }
        troops[cmd_id] = troop;
        shownForce[cmd_id] = Manager.GetCurForceOrHp(cmd_id);
    }

    /// <summary>Shows a commander on the stage, with his portrait.</summary>
    public void OnViewSpriteEnter(long cmd_id, PositionType position, EnterBattleObjectType enterType)
    {
        if (TroopOf(cmd_id) is not { } troop)
            return;
        const float fewSteps = 70;
        var place = new Vector3(SpritePositionInfoMgr.GetSpritePositionInfo(0, position).Place, 0);
        var seconds = BattleObjectEnterTime * Manager.BattleAccParameter;
        HideLeavingTroops(troop, position);
        BattlePortraits.OpenUI_SpriteInfo(GetDirection(position), cmd_id);
        if (troop.Owner.IsActive && troop.Position == position && Vector3.Distance(troop.Owner.LocalPosition, place) < fewSteps)
        {
            // The troop was thrown back, or was about to leave.
            troop.Stay();
            troop.Arrive(troop.Owner.LocalPosition, place, seconds);
            return;
        }
        troop.Stand(position, SoldiersLeft(troop, cmd_id));
        if (enterType == EnterBattleObjectType.Default)
            troop.Owner.ActiveSelf = false;
        else if (enterType == EnterBattleObjectType.UpDown)
            troop.Arrive(place with { Y = SpritePositionInfoMgr.GetStartYPos(position) }, place, seconds);
        else
            troop.Arrive(place with { X = SpritePositionInfoMgr.GetStartXPos(position) }, place, seconds);
    }

    /// <summary>Moves the foremost commander of each side onto the stage. They stay there until the first turn.</summary>
    protected void MarchIn()
    {
        const float apart = 72;
        const float beyond = 185;
        const double seconds = 0.8;
        CSCameraManager.Instance.MCam?.SetPosition(ViewAt(0));
        foreach (var side in Manager.Battledata.BattleObjects.Where(one => BattlePlaces.IsOnField(one.Value.Position)).GroupBy(one => Manager.IsLeftCommander(one.Key)))
        {
            var first = side.MinBy(one => CSBattleMap.GetColumnLineNumber(one.Value.Position)).Key;
            if (TroopOf(first) is not { } troop)
                continue;
            var way = side.Key ? -1 : 1;
            troop.Stand(side.Key ? PositionType.Left : PositionType.Right, SoldiersLeft(troop, first));
            var place = new Vector3(SpritePositionInfoMgr.GetSpritePositionInfo(0, troop.Position).Place, 0) with { X = way * apart };
            troop.March(place with { X = way * beyond }, place, seconds);
        }
    }

    /// <summary>Removes a commander from the stage. The troop is kept for the next time.</summary>
    public void OnDeleteSpriteObject(long cmd_id)
    {
        if (TroopOf(cmd_id) is not { } troop)
            return;
        if (Manager.PlayerAttackTurn && Manager.RightCommanderID != 0 && cmd_id != Manager.RightCommanderID)
            GUI.UpdateContents(UIPathInfo.GetGUIPath("GUI/CompulsoryGUI/BattleUI/WIN_TBattlePortrait_Enemy"), _FIN_BTL_CMD_ID, Manager.RightCommanderID);
        else
            BattlePortraits.DeleteUI_SpriteInfo(GetDirection(troop.Position), cmd_id);
        troop.Leave(Manager.PlayerAttackTurn ? 0 : LeaveDelay * Manager.BattleAccParameter);
    }

    public void PlayAnimation(long cmd_id, string animation) => TroopOf(cmd_id)?.Play(animation);

    /// <summary>Moves a troop along the stage.</summary>
    /// <param name="seconds">The duration at normal speed.</param>
    public void CommanderMoveTo(long cmd_id, float x, float seconds, string ease)
    {
        if (TroopOf(cmd_id) is { } troop)
            troop.MoveTo(troop.Owner.LocalPosition with { X = x }, seconds * Manager.BattleAccParameter, ease);
    }

    /// <summary>Rotates a troop in its place.</summary>
    /// <inheritdoc cref="CommanderMoveTo"/>
    public void CommanderRotateTo(long cmd_id, float degrees, float seconds, string ease)
    {
        if (TroopOf(cmd_id)?.Owner is { } troop)
            troop.Tween(troop.LocalRotation.Z, degrees, seconds * Manager.BattleAccParameter, turn => troop.LocalRotation = troop.LocalRotation with { Z = turn }, ease);
    }

    protected BattleTroop? TroopOf(long cmd_id) => troops.GetValueOrDefault(cmd_id) is { } troop && troop.Exists() ? troop : null;

    /// <summary>Makes sure that a commander who acts is on the stage, even if he was about to leave.</summary>
    void KeepOnStage(long cmd_id)
    {
        if (TroopOf(cmd_id) is not { } troop)
            return;
        var position = Manager.IsLeftCommander(cmd_id) ? PositionType.Left : PositionType.Right;
        BattlePortraits.OpenUI_SpriteInfo(GetDirection(position), cmd_id);
        troop.Stay();
        if (troop.Owner.IsActive)
            return;
        HideLeavingTroops(troop, position);
        troop.Stand(position, SoldiersLeft(troop, cmd_id));
    }

    /// <summary>How many soldiers a commander has lost since the stage last showed him.</summary>
    protected long Lost(long cmd_id) => shownForce.GetValueOrDefault(cmd_id) - Manager.GetCurForceOrHp(cmd_id);

    /// <summary>Shows a commander's losses: soldiers fall, and with the last of them the commander. Regained soldiers stand up.</summary>
    /// <param name="seconds">When the fallen have disappeared, at normal speed.</param>
    protected void ShowDeadEffectOfMOS(long cmd_id, double seconds = FallenFor)
    {
        const double lastSoldier = 0.8, commander = 1.3;
        var lost = Lost(cmd_id);
        if (lost == 0)
            return;
        var force = shownForce[cmd_id] = Manager.GetCurForceOrHp(cmd_id);
        if (TroopOf(cmd_id) is not { Owner.IsActive: true } troop)
            return;
        if (lost < 0)
            troop.Rise(SoldiersLeft(troop, cmd_id));
        else if (force > 0)
            troop.Fall(SoldiersLeft(troop, cmd_id), commanderToo: false, seconds - lastSoldier, seconds);
        else
            troop.Fall(0, commanderToo: true, FallenCommanderFor - commander, FallenCommanderFor);
    }

    /// <summary>Sets the shown strength of all troops to the server's numbers, when a scene is over.</summary>
    protected void CatchUp()
    {
        foreach (var commander in troops.Keys)
            shownForce[commander] = Manager.GetCurForceOrHp(commander);
    }

    /// <summary>Removes all troops from the stage at once.</summary>
    protected void EmptyStage()
    {
        foreach (var troop in troops.Values)
        {
            if (troop.Exists())
                troop.Leave(0);
        }
    }

    /// <summary>Destroys all troops.</summary>
    protected void ReleaseTroops()
    {
        foreach (var troop in troops.Values)
        {
            if (troop.Exists())
                troop.Owner.Destroy();
        }
        troops.Clear();
        shownForce.Clear();
        CSManagedSpriteMgr.Instance.ReleaseAllSpriteMG();
        Owner.Child(nameof(TroopsAhead))?.Destroy();
    }

    /// <summary>The troops on the stage, and those of the next commanders in the order of turns.</summary>
    IEnumerable<BattleTroop> Expected()
    {
        const int soon = 3;
        var order = Manager.Battledata.ActionList;
        foreach (var (commander, troop) in troops)
        {
            if (troop.Exists() && (troop.Owner.IsActive || order.Take(soon).Contains(commander)))
                yield return troop;
        }
    }

    /// <summary>Hides troops on this side that are still about to leave.</summary>
    void HideLeavingTroops(BattleTroop entering, PositionType position)
    {
        foreach (var troop in troops.Values)
        {
            if (troop != entering && troop.Exists() && troop.IsLeaving && IsLeftPosition(troop.Position) == IsLeftPosition(position))
                troop.Leave(0);
        }
    }

    /// <summary>The number of soldiers to show for a commander's strength, rounded up.</summary>
    int SoldiersLeft(BattleTroop troop, long cmd_id) =>
        Manager.GetMaxForceOrHp(cmd_id) is > 0 and var max ? (int)Math.Ceiling(troop.Slots * Math.Clamp((double)shownForce[cmd_id] / max, 0, 1)) : troop.Slots;

    /// <summary>Whether there is a soldier in this place around the commander. War engines need the room of two places.</summary>
    public static bool IsMakingSoldiers(long place, long kind) => kind is not (45 or 46) || place % 2 == 1;

    /// <summary>The country whose colours a side wears. Enemies in the campaign are grey.</summary>
    static long CountryOf(PositionType position) =>
        Manager.VarValue(position == PositionType.Left ? _FIN_BTL_LEFT_AID : _FIN_BTL_RIGHT_AID) is > 0 and var lord
            ? Player.GetPlayerInfo(lord).NormalData.GetVarValue(_FIN_PC_COUNTRY) : CampaignColours;

    /// <summary>The sprite of a commander. Those of players have one for each type, all others only on horse or on foot.</summary>
    static string CmdSpriteName(string? sprite, PositionType position, long cmd_id)
    {
        var isFoot = sprite is "CompulsorySprite/Commander/CMD_92000" or "Commander/CMD_93000";
        var ofLord = Manager.VarValue(position == PositionType.Left ? _FIN_BTL_LEFT_AID : _FIN_BTL_RIGHT_AID) >= 1;
        return (isFoot, ofLord ? Player.GetPlayerData(cmd_id, _FIN_CMD_TYPE) : 0) switch
        {
            (false, CommanderType.Noble) => "Commander/CMD_90001",
            (false, CommanderType.Peerless) => "Commander/CMD_94000",
            (true, CommanderType.Noble) => "Commander/CMD_93000",
            (true, CommanderType.Peerless) => "Commander/CMD_95000",
            (true, _) => "CompulsorySprite/Commander/CMD_92000",
            _ => "CompulsorySprite/Commander/CMD_90000",
        };
    }
}
