using Larkon.Engine;
using Larkon.Shared;

namespace Larkon.Client.Tests;

/// <summary>Sample methods that follow the player's state. They record their calls.</summary>
sealed class Followed
{
    public static Followed Instance => Singleton<Followed>.Instance;

    public List<string> Heard { get; } = [];

    /// <summary>Uses these methods in the running game. Returns the list of their calls.</summary>
    public static List<string> Join()
    {
        Game.Current.Singletons.Set(new CSObserverProcess(new Observers(Handlers.In(typeof(Followed).Assembly))));
        return Instance.Heard;
    }

    /// <summary>Fails if the player has less than 100 silver.</summary>
    [OnVarChanged(ENUMLIST._FIN_PC_SILVER)]
    static void Broken(long silver)
    {
        if (silver < 100)
            throw new InvalidOperationException("broken");
    }

    [OnVarChanged(ENUMLIST._FIN_PC_SILVER)]
    void Silver(long value, long old) => Heard.Add($"silver {old} > {value}");

    [OnVarChanged(ENUMLIST._FIN_PC_HALIDOM_ISHAVING)]
    void Relic(bool isHaving, long old, long account) => Heard.Add($"relic of {account}: {isHaving}");

    [OnVarChanged(ENUMLIST._FIN_PC_BLD_LV)]
    void Building(long level, long old, long building) => Heard.Add($"building {building} {level}");

    [OnRecordChanged(ENUMLIST._FIN_CMD_ID)]
    void Commander(long nation, long commander, ListDataUpdateType type) => Heard.Add($"commander {nation}/{commander} {type}");
}
