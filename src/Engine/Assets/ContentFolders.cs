namespace Larkon.Engine;

/// <summary>Where the game's files lie: beside the program, or in the source tree around it.</summary>
public static class ContentFolders
{
    /// <summary>The folder of everything that people write and draw.</summary>
    public static string Content { get; } = Find("content");

    /// <summary>Everything that a game loads: texts and templates, sounds under their own paths, and the drawn pictures.</summary>
    public static Assets Open() => new(Content, Path.Combine(Content, "Sound"), Find("pictures", Path.Combine("artifacts", "pictures")));

    static string Find(params string[] names)
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
        {
            if (names.Select(name => Path.Combine(folder.FullName, name)).FirstOrDefault(Directory.Exists) is { } found)
                return found;
        }
        throw new DirectoryNotFoundException($"There is no folder '{names[0]}' beside {AppContext.BaseDirectory} or above it.");
    }
}
