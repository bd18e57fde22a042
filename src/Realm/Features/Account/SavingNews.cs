namespace Larkon.Realm;

/// <summary>Tells players if their changes may be lost after a restart: at the login, when they enter the world, and whenever that changes.</summary>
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

    public static void Tell(World world, Connection client, Account account)
    {
        account.Trouble = TroubleOf(world);
        if (account.Trouble is { } trouble)
            client.Message(trouble);
    }

    /// <summary>Sends a message if the danger of losing changes has begun or ended since the last one.</summary>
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
    /// <summary>The last message that the player got about changes that may be lost; null if changes are saved.</summary>
    [System.Text.Json.Serialization.JsonIgnore]
    public string? Trouble { get; set; }
}
