using Larkon.Engine;

namespace Larkon.Desktop;

/// <summary>Finds the game's files: the folder "content" beside the program or above it, and the pictures that were built from it.</summary>
static class GameFiles
{
    /// <exception cref="DirectoryNotFoundException">There is no such folder.</exception>
    public static Assets Open()
    {
        for (var at = new DirectoryInfo(AppContext.BaseDirectory); at != null; at = at.Parent)
        {
            var content = Path.Combine(at.FullName, "content");
            if (!Directory.Exists(content))
                continue;
            string[] folders = [content, Path.Combine(content, "Sound"), Path.Combine(at.FullName, "artifacts", "pictures")];
            return new Assets([.. folders.Where(Directory.Exists)]);
        }
        throw new DirectoryNotFoundException($"The folder 'content' is missing: it belongs beside the program or above it ({AppContext.BaseDirectory}).");
    }
}
