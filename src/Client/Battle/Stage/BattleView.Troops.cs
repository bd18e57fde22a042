using System.Numerics;
using ZPGUIManager;
using static Larkon.Client.CSBattleObjectMgr;
using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>Who stands on the stage: each commander's troop is made once and then only comes and goes.</summary>
public partial class BattleView
{
    /// <summary>Whoever is taken off stays for a moment: he may strike back, or be helped again.</summary>
    const float Lingers = 0.7f;

    const long ClothOfCompanies = 5;

    /// <summary>How long the fallen are seen. A commander falls last, and the blow is not over before his flag lies there.</summary>
    const float FallenFor = 1.5f;

    /// <inheritdoc cref="FallenFor"/>
    protected const float FallenCommanderFor = 2.5f;

    readonly Dictionary<long, BattleTroop> troops = [];

    /// <summary>The strength that the stage has shown. The server's numbers are ahead of what one sees.</summary>
    readonly Dictionary<long, long> shown = [];

    protected static CSPlayer Player => CSPlayer.Instance;

    protected static GUIManager GUI => GUIManager.Instance;

    /// <summary>Makes the figures of a commander and his soldiers, hidden.</summary>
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
        shown[cmd_id] = Manager.GetCurForceOrHp(cmd_id);
    }

    /// <summary>Lets a commander come onto the stage, with his portrait.</summary>
    public void OnViewSpriteEnter(long cmd_id, PositionType position, EnterBattleObjectType enterType)
    {
        if (TroopOf(cmd_id) is not { } troop)
            return;
        const float fewSteps = 70;
        var place = new Vector3(SpritePositionInfoMgr.GetSpritePositionInfo(0, position).Place, 0);
        var seconds = BattleObjectEnterTime * Manager.BattleAccParameter;
        MakeRoom(troop, position);
        BattlePortraits.OpenUI_SpriteInfo(GetDirection(position), cmd_id);
        if (troop.Owner.IsActive && troop.Position == position && Vector3.Distance(troop.Owner.LocalPosition, place) < fewSteps)
        {
            // He was thrown back, or about to leave.
            troop.Stay();
            troop.Arrive(troop.Owner.LocalPosition, place, seconds);
            return;
        }
        troop.Stand(position, Standing(troop, cmd_id));
        if (enterType == EnterBattleObjectType.Default)
            troop.Owner.ActiveSelf = false;
        else if (enterType == EnterBattleObjectType.UpDown)
            troop.Arrive(place with { Y = SpritePositionInfoMgr.GetStartYPos(position) }, place, seconds);
        else
            troop.Arrive(place with { X = SpritePositionInfoMgr.GetStartXPos(position) }, place, seconds);
    }

    /// <summary>The first of each side lead their men onto the stage, until somebody has his turn.</summary>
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
            troop.Stand(side.Key ? PositionType.Left : PositionType.Right, Standing(troop, first));
            var place = new Vector3(SpritePositionInfoMgr.GetSpritePositionInfo(0, troop.Position).Place, 0) with { X = way * apart };
            troop.March(place with { X = way * beyond }, place, seconds);
        }
    }

    /// <summary>Takes a commander off the stage. His figures stay for the next time.</summary>
    public void OnDeleteSpriteObject(long cmd_id)
    {
        if (TroopOf(cmd_id) is not { } troop)
            return;
        if (Manager.PlayerAttackTurn && Manager.RightCommanderID != 0 && cmd_id != Manager.RightCommanderID)
            GUI.UpdateContents(UIPathInfo.GetGUIPath("GUI/CompulsoryGUI/BattleUI/WIN_TBattlePortrait_Enemy"), _FIN_BTL_CMD_ID, Manager.RightCommanderID);
        else
            BattlePortraits.DeleteUI_SpriteInfo(GetDirection(troop.Position), cmd_id);
        troop.Leave(Manager.PlayerAttackTurn ? 0 : Lingers * Manager.BattleAccParameter);
    }

    /// <summary>Lets a troop play an animation.</summary>
    public void PlayAnimation(long cmd_id, string animation) => TroopOf(cmd_id)?.Play(animation);

    /// <summary>Sends a troop to another place along the stage.</summary>
    /// <param name="seconds">How long it takes at normal speed.</param>
    public void CommanderMoveTo(long cmd_id, float x, float seconds, string ease)
    {
        if (TroopOf(cmd_id) is { } troop)
            troop.MoveTo(troop.Owner.LocalPosition with { X = x }, seconds * Manager.BattleAccParameter, ease);
    }

    /// <summary>Turns a troop on its place.</summary>
    /// <inheritdoc cref="CommanderMoveTo"/>
    public void CommanderRotateTo(long cmd_id, float degrees, float seconds, string ease)
    {
        if (TroopOf(cmd_id)?.Owner is { } troop)
            troop.Tween(troop.LocalRotation.Z, degrees, seconds * Manager.BattleAccParameter, turn => troop.LocalRotation = troop.LocalRotation with { Z = turn }, ease);
    }

    protected BattleTroop? TroopOf(long cmd_id) => troops.GetValueOrDefault(cmd_id) is { } troop && troop.Exists() ? troop : null;

    /// <summary>Somebody who acts has to be there, also when he was about to leave.</summary>
    void Hold(long cmd_id)
    {
        if (TroopOf(cmd_id) is not { } troop)
            return;
        var position = Manager.IsLeftCommander(cmd_id) ? PositionType.Left : PositionType.Right;
        BattlePortraits.OpenUI_SpriteInfo(GetDirection(position), cmd_id);
        troop.Stay();
        if (troop.Owner.IsActive)
            return;
        MakeRoom(troop, position);
        troop.Stand(position, Standing(troop, cmd_id));
    }

    /// <summary>How many men a commander has lost since the stage has last shown him.</summary>
    protected long Lost(long cmd_id) => shown.GetValueOrDefault(cmd_id) - Manager.GetCurForceOrHp(cmd_id);

    /// <summary>Lets as many men fall as a commander has lost, and him with the last of them; or those stand up whom he has won back.</summary>
    /// <param name="seconds">When nothing is left of them, at normal speed.</param>
    protected void ShowDeadEffectOfMOS(long cmd_id, double seconds = FallenFor)
    {
        const double lastSoldier = 0.8, commander = 1.3;
        var lost = Lost(cmd_id);
        if (lost == 0)
            return;
        var force = shown[cmd_id] = Manager.GetCurForceOrHp(cmd_id);
        if (TroopOf(cmd_id) is not { Owner.IsActive: true } troop)
            return;
        if (lost < 0)
            troop.Rise(Standing(troop, cmd_id));
        else if (force > 0)
            troop.Fall(Standing(troop, cmd_id), commanderToo: false, seconds - lastSoldier, seconds);
        else
            troop.Fall(0, commanderToo: true, FallenCommanderFor - commander, FallenCommanderFor);
    }

    /// <summary>What was to be seen has been seen: from now on everybody has the strength that the server knows.</summary>
    protected void CatchUp()
    {
        foreach (var commander in troops.Keys)
            shown[commander] = Manager.GetCurForceOrHp(commander);
    }

    /// <summary>Nobody is left on the stage.</summary>
    protected void EmptyStage()
    {
        foreach (var troop in troops.Values)
        {
            if (troop.Exists())
                troop.Leave(0);
        }
    }

    /// <summary>Forgets all figures.</summary>
    protected void ReleaseTroops()
    {
        foreach (var troop in troops.Values)
        {
            if (troop.Exists())
                troop.Owner.Destroy();
        }
        troops.Clear();
        shown.Clear();
        CSManagedSpriteMgr.Instance.ReleaseAllSpriteMG();
        Owner.Child(nameof(TroopsAhead))?.Destroy();
    }

    /// <summary>Everybody on the stage, and the next two in turn.</summary>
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

    /// <summary>Nobody stands where another one still lingers.</summary>
    void MakeRoom(BattleTroop comes, PositionType position)
    {
        foreach (var troop in troops.Values)
        {
            if (troop != comes && troop.Exists() && troop.IsLeaving && IsLeftPosition(troop.Position) == IsLeftPosition(position))
                troop.Leave(0);
        }
    }

    /// <summary>One of the soldiers stands for a tenth of the men; the last ones count as one more.</summary>
    int Standing(BattleTroop troop, long cmd_id) =>
        Manager.GetMaxForceOrHp(cmd_id) is > 0 and var most ? (int)Math.Ceiling(troop.Slots * Math.Clamp((double)shown[cmd_id] / most, 0, 1)) : troop.Slots;

    /// <summary>Whether a soldier stands on a place around his commander. War engines need the room of two.</summary>
    public static bool IsMakingSoldiers(long place, long kind) => kind is not (45 or 46) || place % 2 == 1;

    /// <summary>Whose cloth a side wears. The companies of the campaign have a grey one of their own.</summary>
    static long CountryOf(PositionType position) =>
        Manager.VarValue(position == PositionType.Left ? _FIN_BTL_LEFT_AID : _FIN_BTL_RIGHT_AID) is > 0 and var lord
            ? Player.GetPlayerInfo(lord).NormalData.GetVarValue(_FIN_PC_COUNTRY) : ClothOfCompanies;

    /// <summary>A lord's own commanders are drawn by their kind, all others on horse or on foot.</summary>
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
