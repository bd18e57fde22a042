using static Larkon.Client.RequestPageType;

namespace Larkon.Client;

/// <summary>The letters that the server has listed, in pages, newest first.</summary>
public sealed partial class CSMailManager : IAccountState
{
    const int OnePageMailCount = 8;

    readonly Dictionary<long, MailBasic_INFO> mails = [];

    public static CSMailManager Instance => Singleton<CSMailManager>.Instance;

    /// <summary>Whether the next list must not open the letter box, because the player hasn't requested it.</summary>
    public bool IsRefreshMailList { get; set; } = true;

    public bool HasAskedForList { get; private set; }

    /// <summary>Whether the server may know the request that reads a letter and leaves it unread. Only our own does.</summary>
    public bool CanLookInto { get; set; } = true;

    /// <summary>Whether the list marks all letters that have enclosures. Some servers may not.</summary>
    public bool IsListMarked { get; set; } = true;

    public PageDataInven<long> MailInven { get; } = new(OnePageMailCount);

    /// <summary>The commanders enclosed in the letter that is being written.</summary>
    public List<long> CmdAttatchedList { get; } = [];

    /// <summary>The items enclosed in the letter that is being written.</summary>
    public List<long> ItemAttatchedList { get; } = [];

    public int GetTotalMailCount => mails.Count;

    public bool MayHaveEnclosures => mails.Values.Any(mail => mail.MayHaveEnclosures);

    public bool HasUnread => mails.Values.Any(mail => !mail.GMB_Read);

    /// <summary>The numbers of the first and the last letter on the open page, from 1.</summary>
    public int GetCurStartMailOrder => OnePageMailCount * (MailInven.CurPageNumber - 1) + 1;

    public int GetCurEndMailOrder => Math.Min(OnePageMailCount * MailInven.CurPageNumber, mails.Count);

    public MailBasic_INFO? GetMailBasicInfo(long mail) => mails.GetValueOrDefault(mail);

    public void ResetMailBasicInfo() => mails.Clear();

    /// <summary>Requests the list, which opens the letter box.</summary>
    public void RequestLoadMail()
    {
        IsRefreshMailList = false;
        RefreshMailList();
    }

    /// <summary>Requests the list without opening the letter box. Ten hours after the first time it is requested again automatically.</summary>
    public void RefreshMailList()
    {
        if (!HasAskedForList)
            KXTimer.ReserveFunctions(TimeSpan.FromHours(10).TotalSeconds, "CheckRequestMailList");
        HasAskedForList = true;
        CSGameConnector.Instance.RequestLoadMail();
    }

    /// <summary>Sorts the letters into pages and opens the first one.</summary>
    public void InitMailInven()
    {
        InitMailInvenAndRefresh();
        MailInven.GetItemList(RPType_First);
    }

    /// <summary>Sorts the letters into pages and stays on the open one, if it still exists.</summary>
    public void InitMailInvenAndRefresh() => MailInven.SetData(mails.Keys.OrderDescending());

    public List<long> GetMailBasicInfoEIDList() => MailInven.GetItemList(RPType_Refresh);

    /// <summary>The letters on the open page, oldest first.</summary>
    public List<MailBasic_INFO> GetMailBasicInfoList() => [.. GetMailBasicInfoEIDList().Order().Select(GetMailBasicInfo).OfType<MailBasic_INFO>()];

    public void DeleteMail(long mail)
    {
        if (mails.Remove(mail))
            InitMailInvenAndRefresh();
    }

    /// <summary>Finds enclosed items and commanders, so that they have tooltips like the player's own.</summary>
    [Finds(Sought.Item)]
    static ItemComponent? GetItemInfoFromMailByEID(long eid) =>
        Instance.mails.Values.SelectMany(mail => mail.Items).FirstOrDefault(item => item.EID == eid);

    [Finds(Sought.Commander)]
    static Commander? GetCommanderInfoFromMailByEID(long id) =>
        Instance.mails.Values.SelectMany(mail => mail.Commanders).FirstOrDefault(commander => commander.CMDID == id);
}
