namespace Larkon.Client;

/// <summary>The terms to which players of the Tessel edition agree before they enter a server.</summary>
public static class CSTessel
{
    /// <summary>The short version, with links to the other two texts.</summary>
    public static string GetMainString() => Read("Agreement");

    public static string Get1stString() => Read("Terms");

    public static string Get2andString() => Read("Posting");

    static string Read(string name) => Game.Current.Assets.Text("StartView/Terms/" + name) ?? "";
}
