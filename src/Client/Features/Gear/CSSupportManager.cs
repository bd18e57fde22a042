namespace Larkon.Client;

/// <summary>The lock of the bag: while something in it is being used up, nothing else is taken out.</summary>
public sealed class CSSupportManager : IAccountState
{
    /// <summary>An answer that takes longer is lost.</summary>
    const double LongestWait = 5;

    double waitsUntil;

    public static CSSupportManager Instance => Singleton<CSSupportManager>.Instance;

    public bool IsRequestConsumeMaterial
    {
        get => Game.Current.Time.Real < waitsUntil;
        set
        {
            if (value != IsRequestConsumeMaterial)
                waitsUntil = value ? Game.Current.Time.Real + LongestWait : 0;
        }
    }

    [OnCommand(PacketCommandID.PCCOMMAND_GC_EQUIPITEM_COMPOSE_PAR0)]
    static void UsedUp() => Instance.IsRequestConsumeMaterial = false;
}
