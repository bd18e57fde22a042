using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>A letter: what the list says about it, and once it was opened its text and enclosures.</summary>
public sealed partial class MailBasic_INFO
{
    readonly OrderedDictionary<long, Commander> m_CommanderData = [];
    readonly ItemComponent?[] m_ItemComponentData = new ItemComponent?[NewLetter.MostOfAKind];

    /// <summary>Whether the text and the enclosures have arrived.</summary>
    public bool IsHavingDetailInfo { get; set; }

    public long GMB_EID { get; init; }

    /// <summary>The account of the sender; 0 for the game itself.</summary>
    public long GMB_SrcAID { get; init; }

    public MailType GMB_Type { get; init; }

    public DateTime GMB_GetTime { get; init; }

    /// <summary>The text of a player, or the id of a message.</summary>
    public string GMB_Title { get; init; } = "";

    public string GMB_Contents { get; set; } = "";

    /// <summary>Numbers for the text of a message.</summary>
    public long GMB_Par1 { get; set; }

    public long GMB_Par2 { get; set; }

    public long GMB_Par3 { get; set; }

    public bool GMB_Read { get; set; }

    public long GMB_Silver { get; set; }

    /// <summary>Vouchers.</summary>
    public long GMB_SilverCheck { get; set; }

    public IReadOnlyList<Commander> Commanders => m_CommanderData.Values;

    public IEnumerable<ItemComponent> Items => m_ItemComponentData.OfType<ItemComponent>();

    public bool IsFromGame => GMB_Type.IsFromGame();

    public bool CanBeAnswered =>
        GMB_SrcAID > 0
            && GMB_Type is not (MailType.MailTYPE_System or >= MailType.MailTYPE_SystemAutoBattleReturn_sce and <= MailType.MailTYPE_SystemCompeteReward);

    /// <summary>Whether there are enclosures according to the list, until the details arrive.</summary>
    public bool IsFilled { get; init; }

    /// <summary>Whether anything is still enclosed.</summary>
    public bool HasEnclosures => IsHavingDetailInfo ? HasMoney || HasGoods : IsFilled;

    /// <summary>The same, but true for an unopened letter if the list doesn't tell.</summary>
    public bool MayHaveEnclosures => HasEnclosures || (!IsHavingDetailInfo && !CSMailManager.Instance.IsListMarked);

    /// <summary>Whether the letter can be deleted; if not, a message says so. Money in reports of attacks may be lost.</summary>
    public bool CheckDeletable()
    {
        var isDeletable = !HasGoods && (!HasMoney || GMB_Type == MailType.MailTYPE_SystemBattle);
        if (!isDeletable)
            MsgSystem.OnMsg("MSYS_DELETE_WARNING");
        return isDeletable;
    }

    bool HasMoney => GMB_Silver > 0 || GMB_SilverCheck > 0;

    bool HasGoods => m_CommanderData.Count > 0 || Items.Any();

    public Commander GetOrAddCommander(long id)
    {
        if (!m_CommanderData.TryGetValue(id, out var commander))
        {
            m_CommanderData.Add(id, commander = new Commander());
            commander.Update(_FIN_CMD_ID, id);
        }
        return commander;
    }

    /// <summary>The enclosed item with this id. A new one gets the first free place; null if there is none.</summary>
    public ItemComponent? GetOrAddItem(long eid)
    {
        if (Items.FirstOrDefault(item => item.EID == eid) is { } known)
            return known;
        var place = Array.IndexOf(m_ItemComponentData, null);
        if (place < 0)
            return null;
        var item = m_ItemComponentData[place] = new ItemComponent();
        item.Update(_FIN_ITEM_EID, eid);
        return item;
    }

    public void DeleteCommander(long id) => m_CommanderData.Remove(id);

    public ItemComponent? GetItemByOrder(long place) => place is >= 0 and < NewLetter.MostOfAKind ? m_ItemComponentData[place] : null;

    /// <summary>Clears a place. The others stay where they are.</summary>
    public void DelteByColumn(long place)
    {
        if (GetItemByOrder(place) != null)
            m_ItemComponentData[place] = null;
    }
}
