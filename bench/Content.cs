/*
 * Finds the content folder by climbing from the program's own folder to the first one that holds
 * the solution file.
 */
namespace Larkon.Bench;

static class Content
{
    public static string Folder(string name)
    {
        for (var at = new DirectoryInfo(AppContext.BaseDirectory); at != null; at = at.Parent)
        {
            if (File.Exists(Path.Combine(at.FullName, "Larkon.slnx")))
                return Path.Combine(at.FullName, "content", name);
        }
        throw new DirectoryNotFoundException($"No content above {AppContext.BaseDirectory}.");
    }
}
