namespace Larkon.Realm;

/// <summary>Tells players when what they do may not last: before they come in, as soon as they are in, and whenever that turns.</summary>
sealed class SavingNews
{
    readonly World world;

    public SavingNews(World world)
    {
        this.world = world;
        world.Archive?.Turned += () =>
        {
            foreach (var lord in world.Online.ToList())
                TellChange(lord);
        };
    }

    /// <summary>At the login.</summary>
    public static void Tell(World world, Connection client, Account account)
    {
        account.Trouble = TroubleOf(world);
        if (account.Trouble is { } trouble)
            client.Message(trouble);
    }

    /// <summary>It may have turned while he was choosing a realm.</summary>
    [OnEnter]
    void TellChange(Player lord)
    {
        if (lord.Client?.Account is not { } account || TroubleOf(world) is var trouble && trouble == account.Trouble)
            return;
        account.Trouble = trouble;
        lord.Message(trouble ?? "SYS_Realm_SavedAgain");
    }

    static string? TroubleOf(World world) => world.Archive?.Trouble ?? (world.IsForgetful ? "SYS_Realm_Forgets" : null);
}

sealed partial class Account
{
    /// <summary>What he has been told about that.</summary>
    [System.Text.Json.Serialization.JsonIgnore]
    public string? Trouble { get; set; }
}
