namespace Larkon.Client;

/// <summary>Lines about players whose names have not arrived yet.</summary>
sealed class NamelessLines : IAccountState
{
    readonly List<(long[] Lords, Action Show)> waiting = [];

    public static NamelessLines Instance => Singleton<NamelessLines>.Instance;

    /// <summary>Shows a line as soon as the names of all players in it are known. Missing names are requested.</summary>
    public void Add(long[] lords, Action show)
    {
        waiting.Add((lords, show));
        ShowKnown();
    }

    [OnText(PacketCommandID.PCCOMMAND_GC_PLAYERNAME_PAR4, Order = 1)]
    void ShowKnown()
    {
        // Reading a name requests it if it is missing. Counting reads all of them, not only up to the first missing one.
        foreach (var line in waiting.FindAll(line => line.Lords.Count(lord => CSUsersInfo.Instance.GetPlayerName(lord) is "") == 0))
        {
            waiting.Remove(line);
            line.Show();
        }
    }
}
