namespace Larkon.Client;

/// <summary>Lines about lords whose names are still on their way.</summary>
sealed class NamelessLines : IAccountState
{
    readonly List<(long[] Lords, Action Show)> waiting = [];

    public static NamelessLines Instance => Singleton<NamelessLines>.Instance;

    /// <summary>Shows a line as soon as all lords in it are known, and asks for those who are not.</summary>
    public void Add(long[] lords, Action show)
    {
        waiting.Add((lords, show));
        ShowKnown();
    }

    [OnText(PacketCommandID.PCCOMMAND_GC_PLAYERNAME_PAR4, Order = 1)]
    void ShowKnown()
    {
        // Counting asks for all names that are missing, not only for the first one.
        foreach (var line in waiting.FindAll(line => line.Lords.Count(lord => CSUsersInfo.Instance.GetPlayerName(lord) is "") == 0))
        {
            waiting.Remove(line);
            line.Show();
        }
    }
}
