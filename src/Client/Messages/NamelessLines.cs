namespace Larkon.Client;

/// <summary>Texts about players and guilds whose names have not arrived yet.</summary>
sealed class NamelessLines : IAccountState
{
    /// <summary>Seconds until a text is shown without the names that the server hasn't sent.</summary>
    const double LongestWait = 15;

    readonly List<(Func<string?> Write, Action<string?> Show)> waiting = [];

    public static NamelessLines Instance => Singleton<NamelessLines>.Instance;

    /// <summary>Shows a text as soon as all names in it are known. Missing names are requested.</summary>
    /// <param name="write">Returns the text. Called again whenever a name has arrived.</param>
    public void Add(Func<string?> write, Action<string?> show)
    {
        var line = (write, show);
        waiting.Add(line);
        ShowKnown();
        if (waiting.Contains(line))
            Game.Current.Calls.Book(LongestWait, nameof(NamelessLines), () =>
            {
                if (waiting.Remove(line))
                    show(write());
            });
    }

    [On<PlayerNamed>]
    [OnCommand(PacketCommandID.PCCOMMAND_GC_COMPLETE_GUILDLIST_PAR2, Order = 1)]
    void ShowKnown()
    {
        foreach (var line in waiting.ToArray())
        {
            var missed = CSUsersInfo.Instance.MissedNames;
            var text = line.Write();
            if (CSUsersInfo.Instance.MissedNames == missed && waiting.Remove(line))
                line.Show(text);
        }
    }
}
