namespace Larkon.Client;

/// <summary>What players of the Tessel edition agree to before they enter a server.</summary>
public static class CSTessel
{
    /// <summary>The short form, with links to the other two.</summary>
    public static string GetMainString() => Read("Agreement");

    public static string Get1stString() => Read("Terms");

    public static string Get2andString() => Read("Posting");

    static string Read(string name) => Game.Current.Assets.Text("StartView/Terms/" + name) ?? "";
}
