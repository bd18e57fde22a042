using static Larkon.Shared.ENUMLIST;

namespace Larkon.Realm;

/// <summary>What a raider has taken out of one building of a guild.</summary>
/// <param name="Guild">The guild that misses it.</param>
sealed record Spoil(long Guild, long Points, long Silver, long Iron, long Morale);

// What a lord carries through another guild's yard. It is his behind the postern; until then, and if the realm ends before, the other guild has it back.
sealed partial class Player
{
    /// <summary>By the building from which it is.</summary>
    public KeptMap<long, Spoil> Loot { get; } = [];

    public void Take(long building, Spoil spoil)
    {
        Move(building, spoil, -1);
        Loot[building] = spoil;
        TellLoot();
    }

    public void GiveBackLoot()
    {
        foreach (var (building, spoil) in Loot)
            Move(building, spoil, 1);
        Loot.Clear();
        TellLoot();
    }

    public void TellLoot()
    {
        this[_FIN_PC_STEAL_FLAGWAR_POINT] = Loot.Values.Sum(spoil => spoil.Points);
        this[_FIN_PC_STEAL_SILVER] = Loot.Values.Sum(spoil => spoil.Silver);
        this[_FIN_PC_STEAL_IRON] = Loot.Values.Sum(spoil => spoil.Iron);
        this[_FIN_PC_STEAL_SPIRIT] = Loot.Values.Sum(spoil => spoil.Morale);
    }

    void Move(long building, Spoil spoil, int sign)
    {
        if (!World.State.Guilds.TryGetValue(spoil.Guild, out var guild))
            return;
        if (guild.House.TryGetValue(building, out var record))
            record[_FIN_GCBLD_FLAGWAR_POINT] += sign * spoil.Points;
        guild[_FIN_GLD_SILVER] += sign * spoil.Silver;
        guild[_FIN_GLD_IRON] += sign * spoil.Iron;
        guild[_FIN_GLD_SPIRIT] += sign * spoil.Morale;
    }
}
