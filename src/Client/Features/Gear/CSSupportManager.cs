using ZPGUIManager;

namespace Larkon.Client;

/// <summary>Locks the bag. Requests identify an item by its place, so nothing else may be taken out while the server uses up items or sorts the bag.</summary>
public sealed class CSSupportManager : IAccountState
{
    /// <summary>The click that has locked the bag.</summary>
    Wish? wish;

    public static CSSupportManager Instance => Singleton<CSSupportManager>.Instance;

    /// <summary>Whether the bag is locked. Set it before a request of this kind; it is reset when the server has answered.</summary>
    public bool IsRequestConsumeMaterial
    {
        get => (wish is { } asked && UnderWay.Instance.Has(asked)) || SilverBox.IsBeingOpened;
        set => wish = value ? UnderWay.Instance.Present : null;
    }

    [OnCommand(PacketCommandID.PCCOMMAND_GC_EQUIPITEM_COMPOSE_PAR0)]
    static void UsedUp() => Instance.IsRequestConsumeMaterial = false;
}
