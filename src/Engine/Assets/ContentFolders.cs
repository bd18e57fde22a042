namespace Larkon.Engine;

/// <summary>Finds the folders of the game's files: beside the program, or beside a folder above it, as in the source tree.</summary>
public static class ContentFolders
{
    public static string Content { get; } = Find("content");

    /// <summary>Opens the content and the pictures drawn by the build. Sounds are also found without "Sound/" in front.</summary>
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
