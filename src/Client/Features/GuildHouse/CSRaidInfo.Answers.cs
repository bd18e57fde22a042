using ZPGUIManager;
using static Larkon.Shared.PacketCommandID;

namespace Larkon.Client;

/// <summary>Reads the server's answers about raids. Each packet is a list of records, which consist of numbers.</summary>
public sealed partial class CSRaidInfo
{
    const string Foreman = "g46_7", HornStone = "g46_8";

    /// <summary>Seconds after each packet in which the rest of the answer may still arrive.</summary>
    const double SecondsForRest = 0.5;

    static bool IsLookedAtInMine => UIPrefabManager.Instance.IsUIActivate(Foreman) || UIPrefabManager.Instance.IsUIActivate(HornStone);

    [OnText(PCCOMMAND_GC_RAID_GUILDORDER_BIN)]
    void ParseRaidGuildRankList(Packet packet) => Read(packet, 4, one => m_raidGuildInfo.Add(new(one[0], one[1], (int)one[2], (int)one[3])));

    [OnText(PCCOMMAND_GC_RAID_PERSONALORDER_BIN)]
    void ParseRaidPersonalRankList(Packet packet) => Read(packet, 2, one => m_raidPersonalInfo.Add(new((int)one[0], one[1])));

    [OnText(PCCOMMAND_GC_RAID_MYGUILDINFO_BIN)]
    void ParseMyGuildRaidInfoList(Packet packet) => Read(packet, 7, one =>
    {
        var raid = new MyGuildRaidInfo(one[0], (int)one[1], (int)one[2], (int)one[3], (int)one[4], (int)one[5], one[6]);
        m_myGuildraidInfo[raid.REID] = raid with { m_myGuildraidInfoUserDealPoint = DamageIn(raid.REID) };
    });

    [OnText(PCCOMMAND_GC_RAID_MYGUILDDEALPOINT_DETAIL_BIN)]
    void ParseMyGuildRaidInfoUserDealPointList(Packet packet) => Read(packet, 5, one =>
        DamageIn(one[0]).Add(new((int)one[1], one[2], (int)one[3], (int)one[4])));

    [OnText(PCCOMMAND_GC_RAID_FIRSTDP_PERSONALORDER_BIN)]
    void ParseRaidFirstDPPerSonalOrderList(Packet packet)
    {
        var list = new List<(long AID, long Points)>();
        Read(packet, 2, one => list.Add((one[0], one[1])));
        _raidFirstDPPersonalOrderDic.Clear();
        foreach (var (account, points) in list.OrderByDescending(one => one.Points))
            _raidFirstDPPersonalOrderDic[account] = points;
    }

    /// <summary>Called when the answer is complete. Opens the windows that the player has requested, and refreshes open ones.</summary>
    [OnCommand(PCCOMMAND_GC_RAID_SENDCOMPLETE_PAR0)]
    void OnRaidSendComplete()
    {
        Game.Current.Calls.Cancel(nameof(UpdateLater));
        ForgetOld();
        isComplete = true;
        ShowInMine();
        RaidWindow.Instance.Open_5518_WIN_RaidRank();
        ShortRankWindow.Open_6019_WIN_ShortRank();
    }

    /// <summary>
    /// Updates open windows when no more records and names have arrived for a moment. An answer can arrive in parts, and some servers send its end
    /// first.
    /// </summary>
    [On<PlayerNamed>]
    void UpdateLater()
    {
        Game.Current.Calls.Cancel(nameof(UpdateLater));
        Game.Current.Calls.Book(SecondsForRest, nameof(UpdateLater), () =>
        {
            if (!IsOpenJewelRaidUI)
                ShowInMine();
            if (GUIManager.Instance.IsOpened(RaidWindow.Path))
                RaidWindow.Instance.Open_5518_WIN_RaidRank();
        });
    }

    void ForgetOld()
    {
        if (isComplete)
            ClearRaidInfo();
        isComplete = false;
    }

    void ShowInMine()
    {
        var isWanted = IsOpenJewelRaidUI;
        IsOpenJewelRaidUI = false;
        if (CSPlayer.Instance.PlayerSpecialState != SPECIALSTATE.JewelDun || !(isWanted || IsLookedAtInMine))
            return;
        var isCalled = GetLastRaidInfoByNationGID(DungeonManager.Instance.JewelNationGID) is not null;
        UIPrefabManager.Instance.UIDelete(isCalled ? HornStone : Foreman);
        (UIPrefabManager.Instance.UIOpen(isCalled ? Foreman : HornStone) as CSG46_7)?.UpdateList(staysInPlace: !isWanted);
    }

    /// <summary>Called when the player has left the mine or lost the connection. The answer must not open a window then.</summary>
    public void ForgetRequest() => IsOpenJewelRaidUI = false;

    void Read(Packet packet, int size, Action<long[]> take)
    {
        ForgetOld();
        var body = new CInputBuffer(packet.Body);
        while (body.Remaining > 0)
        {
            var record = new long[size];
            foreach (ref var number in record.AsSpan())
                number = body.ReadVarint64();
            take(record);
        }
        UpdateLater();
    }
}
