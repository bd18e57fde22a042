namespace Larkon.Client;

/// <summary>Chooses who speaks for the player in a talk.</summary>
static class Spokesman
{
    /// <summary>The leader of the player's army, or the next commander in rank if the talk has lines of the leader himself or mentions his name.</summary>
    /// <param name="messages">All messages of the talk.</param>
    /// <returns>A row of "Commander".</returns>
    public static long In(IReadOnlyCollection<string> messages)
    {
        var player = CSPlayer.Instance;
        var talk = string.Join('\n', messages.Select(message => $"{NameOf(SpeakerOf(message))} {MsgSystem.TextOf(message)}"));
        return player.MyNation?.GetCommanderIDList(CommanderSortingType.CST_LevelGrade, CommanderFilterType.CST_All)
            .Select(player.GetOriginCMDID).FirstOrDefault(commander => !talk.Contains(NameOf(commander), StringComparison.Ordinal)) is > 0 and var other
                ? other
                : player.LeaderOriginID;
    }

    static long SpeakerOf(string message) => CSVDataParser.Instance.Tables["MsgSystem"]?.GetIntData(message, "MSGS_CMDID") ?? 0;

    static string NameOf(long commander) => CSVDataParser.Instance.GetKoreanName("Commander2", "CMD_STRING", commander) ?? "";
}
