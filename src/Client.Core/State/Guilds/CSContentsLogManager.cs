
namespace Larkon.Client;

/// <summary>An entry in the history of the flag war: who took flag points from whom, and at which building.</summary>
public readonly record struct GuildFlagWarLog(int LogType, int Actor1, int Actor2, int FwarPoint, long ActionTime, long GuildIDFrom, int BuildingID);

/// <summary>An entry in the history of feuds: an attack, and the points that the winner took.</summary>
public readonly record struct ChaosLog(int LogType, int AtkAID, int DefAID, long TargetID, int GainPoint, int StealPoint, long ActionTime);

/// <summary>The histories of flag wars and feuds, in pages. Each new history from the server replaces the old one.</summary>
public sealed class CSContentsLogManager : IAccountState
{
    const int FlagWarRows = 22;
    const int ChaosRows = 10;

    public static CSContentsLogManager Instance => Singleton<CSContentsLogManager>.Instance;

    public PageDataInven<GuildFlagWarLog> FlagWar { get; private set; } = new(FlagWarRows);

    /// <summary>The player's own feuds.</summary>
    public PageDataInven<ChaosLog> Chaos { get; private set; } = new(ChaosRows);

    [OnText(PacketCommandID.PCCOMMAND_GC_ACK_FLAGWARLOGLIST_BIN)]
    void OnReceive_Parsing_GuildFlagWarLog(Packet packet)
    {
        var logs = new List<GuildFlagWarLog>();
        var body = new CInputBuffer(packet.Body);
        while (body.Remaining > 0)
        {
            body.ReadVarint64(); // The id of the guild that asked. The history is always its own.
            logs.Add(new(body.ReadVarint32(), body.ReadVarint32(), body.ReadVarint32(), body.ReadVarint32(),
                body.ReadVarint64(), body.ReadVarint64(), body.ReadVarint32()));
        }
        FlagWar = new(FlagWarRows);
        FlagWar.SetData(logs);
    }

    [OnText(PacketCommandID.PCCOMMAND_GC_CHAOSLOG_PERSONAL_BIN)]
    void OnReceive_Parsing_ChoasLog(Packet packet)
    {
        var logs = new List<ChaosLog>();
        var body = new CInputBuffer(packet.Body);
        while (body.Remaining > 0)
        {
            logs.Add(new(body.ReadVarint32(), body.ReadVarint32(), body.ReadVarint32(), body.ReadVarint64(),
                body.ReadVarint32(), body.ReadVarint32(), body.ReadVarint64()));
        }
        Chaos = new(ChaosRows);
        Chaos.SetData(logs);
    }

    /// <summary>One page of the flag war's history, a line for each entry.</summary>
    public string GetGuildFlagLog(RequestPageType page) => string.Join('\n', FlagWar.GetItemList(page).Select(MekGuildFlagLog));

    /// <summary>The newest lines, for the guild's notice board. This doesn't change the current page.</summary>
    public string GetGuildFlagShortLog()
    {
        const int lines = 7;
        return string.Join('\n', FlagWar.GetItemList(RequestPageType.RPType_AllList).Take(lines).Select(MekGuildFlagLog));
    }

    /// <summary>One page of the feud history, two lines for each entry.</summary>
    /// <param name="accounts">For each entry the account that the player can attack in return; 0 for none.</param>
    public string GetString_ChaosLog(RequestPageType page, out List<long> accounts)
    {
        var logs = Chaos.GetItemList(page);
        accounts = logs.ConvertAll(log => !GuildManager.Instance.GetGuildName(log.TargetID, out _)
            ? 0L : log.LogType switch { 2 => log.DefAID, 4 => log.AtkAID, _ => 0 });
        return string.Join('\n', logs.Select(MekeChaosLog));
    }

    static string MekGuildFlagLog(GuildFlagWarLog log)
    {
        (string Colour, long Template, long[] Values) line = log switch
        {
            { LogType: 1 } => ("c0504d", 3900867, [log.GuildIDFrom, log.Actor1, log.BuildingID + 1, log.FwarPoint]),
            { LogType: 2, Actor1: not 0 } => ("dcdc00", 3900868, [log.Actor1, log.Actor2, log.FwarPoint]),
            { LogType: 2 } => ("a84bc6", 3900869, [log.Actor2, log.FwarPoint]),
            { LogType: 3 } => ("4dacc6", 3900866, [log.Actor1, log.GuildIDFrom, log.FwarPoint]),
            _ => ("", 0, []),
        };
        return line.Template == 0
            ? Day(log.ActionTime)
            : $"{Day(log.ActionTime)} <color=#{line.Colour}ff>{StringManager.Instance.MakeString(Text(line.Template), line.Values)}</color>";
    }

    static string MekeChaosLog(ChaosLog log)
    {
        var (attacker, defender) = (Name(log.AtkAID), Name(log.DefAID));
        var (first, deed, second, end) = log.LogType switch
        {
            1 => (attacker, 3901049, defender, $"{Text(3901043)} {log.GainPoint + log.StealPoint}{Text(3901044)}"),
            2 => (attacker, 3901050, defender, Text(3901045)),
            3 => (defender, 3901051, attacker, Text(3901046)),
            4 => (defender, 3901052, attacker, $"{Text(3901047)} {log.StealPoint}{Text(3901048)}"),
            _ => ("", 0, "", null),
        };
        GuildManager.Instance.GetGuildName(log.TargetID, out var guild);
        var day = $"<color=#8ca064ff>{Day(log.ActionTime)}</color>";
        return deed == 0 ? day : $"{day} <color=#96f0c8ff>{first}</color> {Text(deed)}\n  · {TypedText.Quote(guild)} {second} {end}";
    }

    static string Day(long time) => CSUtils.Write(time, "MM-dd");

    static string? Text(long id) => StringManager.Instance.GetString_KR(id);

    static string? Name(long account) => CSUsersInfo.Instance.GetPlayerName(account);
}
