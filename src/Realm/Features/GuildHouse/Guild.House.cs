using Larkon.Shared;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GUILD_AGITBLDG;

namespace Larkon.Realm;

// The guild's house, and how its buildings grow.
sealed partial class Guild
{
    /// <summary>The buildings by <see cref="GUILD_AGITBLDG"/>; none before the guild has a house.</summary>
    public Records House { get; } = new(RecordKind.HouseBuilding);

    /// <summary>Gives the guild a house, at the first free place of the quarter.</summary>
    public void Settle()
    {
        if (House.Count > 0)
            return;
        var taken = World.State.Guilds.Values.Select(guild => guild[_FIN_GLD_AREA_INDEX]).ToHashSet();
        this[_FIN_GLD_AREA_INDEX] = Enumerable.Range(0, taken.Count + 1).First(place => !taken.Contains(place));
        for (var building = GUILDAGIT_MAIN_BLDG; building < GUILDAGIT_BLDG_MAX; building++)
            House.Add((long)building, new Record { [_FIN_GCBLD_LV] = 1 });
    }

    public long LevelOf(GUILD_AGITBLDG building) => House.TryGetValue((long)building, out var record) ? record[_FIN_GCBLD_LV] : 0;

    /// <summary>Whether a building can be used. The keep has to be high enough for it.</summary>
    public bool IsOpen(GUILD_AGITBLDG building) => House.Count > 0 && LevelOf(GUILDAGIT_MAIN_BLDG) >= HouseJobRules.OpensAt(World.Tables, building);

    /// <summary>Adds experience to a building, and raises its level if that is enough. No building gets higher than the keep.</summary>
    public void Grow(GUILD_AGITBLDG building, long gained)
    {
        var (record, rules) = (House[(long)building], new HouseJobRules(World.Tables));
        record[_FIN_GCBLD_EXP] += gained;
        while (rules.PriceOfLevel(building, record[_FIN_GCBLD_LV]) is > 0 and var needed && record[_FIN_GCBLD_EXP] >= needed
            && rules.PriceOfLevel(building, record[_FIN_GCBLD_LV] + 1) > 0 && (building == GUILDAGIT_MAIN_BLDG || record[_FIN_GCBLD_LV] < LevelOf(GUILDAGIT_MAIN_BLDG)))
        {
            record[_FIN_GCBLD_EXP] -= needed;
            record[_FIN_GCBLD_LV]++;
            // Other buildings may have enough experience, and have waited for the keep.
            for (var other = GUILDAGIT_MINE_BLDG; building == GUILDAGIT_MAIN_BLDG && other < GUILDAGIT_BLDG_MAX; other++)
                Grow(other, 0);
        }
    }
}
