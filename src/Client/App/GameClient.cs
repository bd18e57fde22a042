namespace Larkon.Client;

/// <summary>Where a host hands a new game over to the client.</summary>
public static class GameClient
{
    /// <summary>Opens one window over a quiet background, to look at it.</summary>
    /// <param name="window">The window's name, or the path of its template.</param>
    /// <returns>False when there is no such window.</returns>
    public static bool Show(string window)
    {
        var path = Game.Current.Assets.Paths(AssetKind.Template, "GUI/").FirstOrDefault(path =>
            path.Equals(window, StringComparison.OrdinalIgnoreCase) || path.EndsWith("/" + window, StringComparison.OrdinalIgnoreCase));
        if (path is null)
            return false;
        Game.Current.Scene.Loaded += _ => Game.Current.Templates.TryBuild(path);
        Game.Current.Scene.Load("Sample");
        return true;
    }
}
