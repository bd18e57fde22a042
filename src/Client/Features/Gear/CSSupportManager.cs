using ZPGUIManager;

namespace Larkon.Client;

/// <summary>
/// The lock of the bag. Requests name a thing by its place: while something is being used up or sorted there, nothing else is taken out.
/// </summary>
public sealed class CSSupportManager : IAccountState
{
    /// <summary>With what the player has asked for it.</summary>
    Wish? wish;

    public static CSSupportManager Instance => Singleton<CSSupportManager>.Instance;

    /// <summary>Whoever asks the realm for something of the kind sets it; it ends when the realm has answered.</summary>
    public bool IsRequestConsumeMaterial
    {
        get => (wish is { } asked && UnderWay.Instance.Has(asked)) || SilverBox.IsBeingOpened;
        set => wish = value ? UnderWay.Instance.Present : null;
    }

    [OnCommand(PacketCommandID.PCCOMMAND_GC_EQUIPITEM_COMPOSE_PAR0)]
    static void UsedUp() => Instance.IsRequestConsumeMaterial = false;
}
