using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>The battle as the server describes it: its values, the commanders, their places and the order of turns. Fallen commanders are removed.</summary>
public sealed partial class CSBattleData : InventoryBase
{
    readonly OrderedDictionary<long, CSBattleObject> objects = [];
    readonly Dictionary<KXTarget, List<long>> origins = new() { [KXTarget.HIMSELF] = [], [KXTarget.ANOTHER_01] = [] };
    readonly CSBattleMap[] maps = [new(), new()];
    readonly CSBattleSupportor[] supportors = [new(), new()];
    readonly HashSet<long> banned = [];

    public CSBattleData() : base(_FIN_BTL_START, _FIN_BTL_END) { }

    /// <summary>The side on which the player's own commanders fight.</summary>
    public KXDirection DirectionOnBattle { get; set; } = KXDirection.LEFT;

    /// <summary>All commanders by id, in the order in which they were added.</summary>
    public IReadOnlyList<KeyValuePair<long, CSBattleObject>> BattleObjects => [.. objects];

    /// <summary>The order of turns. The first one acts now.</summary>
    public IReadOnlyList<long> ActionList { get; private set; } = [];

    static CSPlayer Player => CSPlayer.Instance;

    static CSVDataParser Data => CSVDataParser.Instance;

    static CSBattleObjectMgr Manager => CSBattleObjectMgr.Instance;

    public bool GetVarValue(long var, out long value) => GetData(var, out value);

    public bool PopVarValue(long var, out long value) => PopData(var, out value);

    /// <summary>Stores changed values of the battle. A change of the weather is shown at once.</summary>
    public new void UpdateDataPair(ReadOnlySpan<VarDataPair> DataList)
    {
        base.UpdateDataPair(DataList);
        foreach (var pair in DataList)
        {
            if (pair.Var == _FIN_BTL_RAIN_STAT)
                BattleViewForDesign.Instance.OnShowBattleWeather(pair.Value != 0);
        }
    }

    public void UpdateActionList(IReadOnlyList<long> commanders)
    {
        ActionList = commanders;
        Manager.MakeActionListUI2();
    }

    public CSBattleObject? GetBattleObject(long commander) => objects.GetValueOrDefault(commander);

    public bool DeleteBattleObjectData(long commander) => objects.Remove(commander);

    /// <summary>The commander with this id. The record is created if it doesn't exist.</summary>
    public CSBattleObject AddNewBattleObject(long commander)
    {
        if (GetBattleObject(commander) is { } known)
            return known;
        var target = GetTarget(commander);
        if (!origins[target].Contains(commander))
            origins[target].Add(commander);
        return objects[commander] = new CSBattleObject(target);
    }

    /// <summary>All commanders who have fought for or against the player, including the fallen.</summary>
    public IReadOnlyList<long> GetList_BattleObect_Origin(KXTarget target) => origins[target];

    public bool IsMyCMD(long commander) => Player.IsMyCommander(commander);

    public KXTarget GetTarget(long commander) => IsMyCMD(commander) ? KXTarget.HIMSELF : KXTarget.ANOTHER_01;

    public bool IsLeftCommander(long commander) =>
        Player.GetPlayerInfo(0).IsMyNationCommander(commander) == (DirectionOnBattle == KXDirection.LEFT);

    public KXDirection GetDirection_Commander(long commander) => IsLeftCommander(commander) ? KXDirection.LEFT : KXDirection.RIGHT;

    public CSBattleMap Get_BattleMap(KXDirection direction) => maps[(int)direction - 1];

    public CSBattleSupportor Get_Supportor(KXDirection direction) => supportors[(int)direction - 1];

    /// <summary>Reads which supporters each side has when the battle begins.</summary>
    public void MakeSupportorData()
    {
        Array.ForEach(supportors, side => side.Init());
        foreach (var (id, one) in objects)
            Get_Supportor(GetDirection_Commander(id)).AddCMD(id, one.Position);
    }

    /// <summary>The side of a commander, and the supporters whose help he gets: those on the positions 10, 11, 12 and 14.</summary>
    public KXDirection GetSupportors(long commander, out long first, out long second, out long third, out long fifth)
    {
        var side = GetDirection_Commander(commander);
        var waiting = Get_Supportor(side);
        (first, second, third, fifth) = (waiting.GetCMD(10), waiting.GetCMD(11), waiting.GetCMD(12), waiting.GetCMD(14));
        return side;
    }

    /// <summary>Adds up the effects on all commanders of a side again.</summary>
    public void Set_Buff_BattleObject(KXTarget target) => origins[target].ForEach(SetBuffs);

    /// <inheritdoc cref="Set_Buff_BattleObject(KXTarget)"/>
    public void Set_Buff_BattleObject(KXTarget target, long commander)
    {
        if (origins[target].Contains(commander))
            SetBuffs(commander);
    }

    /// <summary>Removes all data of the battle. The player's side and the order of turns stay until the next battle sets them.</summary>
    public void InitBattleData()
    {
        Array.ForEach(maps, map => map.Init());
        Array.ForEach(supportors, side => side.Init());
        Clear();
        objects.Clear();
        banned.Clear();
        foreach (var origin in origins.Values)
            origin.Clear();
    }

    void SetBuffs(long commander)
    {
        if (GetBattleObject(commander)?.BattleBuff is not { } buffs)
            return;
        var side = GetSupportors(commander, out var first, out var second, out var third, out var fifth);
        buffs.Add_Buff_Support(first, second, third, fifth);
        buffs.Add_Buff_Player(Manager.GetList_GWarBuffID(side));
        buffs.Update_BattleBuffInfo(commander);
    }
}
