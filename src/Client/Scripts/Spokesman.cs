namespace Larkon.Client;

/// <summary>Chooses who speaks for the player in a talk.</summary>
static class Spokesman
{
    /// <summary>The leader of the player's army, or the next commander in rank if the leader takes part as himself or is spoken of by name.</summary>
    /// <param name="lines">All messages of the talk.</param>
    /// <returns>A row of "Commander".</returns>
    public static long In(IReadOnlyCollection<string> lines)
    {
        var player = CSPlayer.Instance;
        var talk = string.Join('\n', lines.Select(line => $"{NameOf(CSVDataParser.Instance.Tables["MsgSystem"]?.GetIntData(line, "MSGS_CMDID") ?? 0)} {MsgSystem.TextOf(line)}"));
        return player.MyNation?.GetCommanderIDList(CommanderSortingType.CST_LevelGrade, CommanderFilterType.CST_All)
            .Select(player.GetOriginCMDID).FirstOrDefault(one => !talk.Contains(NameOf(one), StringComparison.Ordinal)) is > 0 and var free
                ? free
                : player.LeaderOriginID;
    }

    static string NameOf(long commander) => CSVDataParser.Instance.GetKoreanName("Commander2", "CMD_STRING", commander) ?? "";
}
