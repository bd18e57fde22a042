using static Larkon.Client.RequestPageType;

namespace Larkon.Client;

/// <summary>The player's letters, as far as the server has told of them, in pages of which the first has the newest.</summary>
public sealed partial class CSMailManager : IAccountState
{
    const int OnePageMailCount = 8;

    readonly Dictionary<long, MailBasic_INFO> mails = [];

    public static CSMailManager Instance => Singleton<CSMailManager>.Instance;

    /// <summary>Whether the next list only refreshes what is open. It opens the letter box for a player who has asked for that.</summary>
    public bool IsRefreshMailList { get; set; } = true;

    public bool HasAskedForList { get; private set; }

    public PageDataInven<long> MailInven { get; } = new(OnePageMailCount);

    /// <summary>Who goes with the letter that is being written.</summary>
    public List<long> CmdAttatchedList { get; } = [];

    /// <summary>What goes with it.</summary>
    public List<long> ItemAttatchedList { get; } = [];

    public int GetTotalMailCount => mails.Count;

    public bool HasEnclosures => mails.Values.Any(mail => mail.HasEnclosures);

    public bool HasUnread => mails.Values.Any(mail => !mail.GMB_Read);

    /// <summary>Which letters of all are on the page that is open.</summary>
    public int GetCurStartMailOrder => OnePageMailCount * (MailInven.CurPageNumber - 1) + 1;

    public int GetCurEndMailOrder => Math.Min(OnePageMailCount * MailInven.CurPageNumber, mails.Count);

    public MailBasic_INFO? GetMailBasicInfo(long mail) => mails.GetValueOrDefault(mail);

    public void ResetMailBasicInfo() => mails.Clear();

    /// <summary>Asks for the list, which opens the letter box.</summary>
    public void RequestLoadMail()
    {
        IsRefreshMailList = false;
        RefreshMailList();
    }

    /// <summary>Asks for the list, and for another one ten hours after the first.</summary>
    public void RefreshMailList()
    {
        if (!HasAskedForList)
            KXTimer.ReserveFunctions(TimeSpan.FromHours(10).TotalSeconds, "CheckRequestMailList");
        HasAskedForList = true;
        CSGameConnector.Instance.RequestLoadMail();
    }

    /// <summary>Begins at the first page.</summary>
    public void InitMailInven()
    {
        InitMailInvenAndRefresh();
        MailInven.GetItemList(RPType_First);
    }

    /// <summary>Stays on the same page, as long as there is one.</summary>
    public void InitMailInvenAndRefresh() => MailInven.SetData(mails.Keys.OrderDescending());

    public List<long> GetMailBasicInfoEIDList() => MailInven.GetItemList(RPType_Refresh);

    /// <summary>The letters of the page that is open, the oldest first.</summary>
    public List<MailBasic_INFO> GetMailBasicInfoList() => [.. GetMailBasicInfoEIDList().Order().Select(GetMailBasicInfo).OfType<MailBasic_INFO>()];

    public void DeleteMail(long mail)
    {
        if (mails.Remove(mail))
            InitMailInvenAndRefresh();
    }

    /// <summary>What is enclosed can be looked at like the player's own things.</summary>
    [Finds(Sought.Item)]
    static ItemComponent? GetItemInfoFromMailByEID(long eid) =>
        Instance.mails.Values.SelectMany(mail => mail.Items).FirstOrDefault(item => item.EID == eid);

    [Finds(Sought.Commander)]
    static Commander? GetCommanderInfoFromMailByEID(long id) =>
        Instance.mails.Values.SelectMany(mail => mail.Commanders).FirstOrDefault(commander => commander.CMDID == id);
}
