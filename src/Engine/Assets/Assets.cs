/*
 * Builds an index of the game's files once, then serves text, pictures and sounds from it. The
 * constructor walks the folders and maps each known file's kind and relative path, without
 * extension, to its name on disk. Texture and Sound go through Cached, which looks in the index,
 * opens the file and keeps the outcome, while Text reads the disk at each call. Files added after
 * construction are not found.
 */
namespace Larkon.Engine;

public enum AssetKind { Texture, Template, Sound, Text }

/// <summary>Finds the game's files by path, without extension and ignoring case. A missing file gives null; asking for it again is cheap.</summary>
public sealed class Assets
{
    static readonly Dictionary<string, AssetKind> Kinds = new(StringComparer.OrdinalIgnoreCase)
    {
        [".pic"] = AssetKind.Texture, [".xml"] = AssetKind.Template, [".ogg"] = AssetKind.Sound,
        [".txt"] = AssetKind.Text, [".json"] = AssetKind.Text, [".tsv"] = AssetKind.Text,
    };

    /// <summary>
    /// The kind is part of the key, so a picture and a sound may share a path, but "a.txt" and
    /// "a.json" in one folder compete for one entry.
    /// </summary>
    readonly Dictionary<(AssetKind, string), string> files = new(new PathComparer());
    readonly Dictionary<string, Texture?> textures = new(StringComparer.OrdinalIgnoreCase);
    readonly Dictionary<string, SoundClip?> sounds = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>Indexes all files below these folders. If two have the same path, the one in the later folder counts.</summary>
    public Assets(params ReadOnlySpan<string> folders)
    {
        foreach (var folder in folders)
        {
            foreach (var file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
            {
                // The path is relative to the folder given, so "Sound/Click.ogg" becomes
                // "Sound/Click" below the content folder and "Click" below its Sound folder.
                if (Kinds.TryGetValue(Path.GetExtension(file), out var kind))
                    files[(kind, Normal(Path.ChangeExtension(Path.GetRelativePath(folder, file), null)))] = file;
            }
        }
    }

    public bool Has(AssetKind kind, string path) => files.ContainsKey((kind, Normal(path)));

    /// <summary>The name of the file on disk, or null.</summary>
    public string? File(AssetKind kind, string path) => files.GetValueOrDefault((kind, Normal(path)));

    /// <summary>All paths of a kind that begin with <paramref name="start"/>.</summary>
    public IEnumerable<string> Paths(AssetKind kind, string start = "") =>
        files.Keys.Where(key => key.Item1 == kind && key.Item2.StartsWith(start, StringComparison.OrdinalIgnoreCase)).Select(key => key.Item2);

    public string? Text(string path) => File(AssetKind.Text, path) is { } file ? System.IO.File.ReadAllText(file) : null;

    public Texture? Texture(string path) => Cached(textures, path, AssetKind.Texture, OpenPicture);

    public SoundClip? Sound(string path) => Cached(sounds, path, AssetKind.Sound, OggFile.Open);

    T? Cached<T>(Dictionary<string, T?> cache, string path, AssetKind kind, Func<string, string, T> open) where T : class
    {
        path = Normal(path);
        // A stored null also counts as known, so a missing or unreadable file is neither tried nor
        // logged again.
        if (cache.TryGetValue(path, out var known))
            return known;
        T? opened = null;
        if (File(kind, path) is { } file)
        {
            try
            {
                opened = open(path, file);
            }
            catch (Exception failure) when (failure is IOException or InvalidDataException or UnauthorizedAccessException)
            {
                Log.Error($"{file}: {failure.Message}");
            }
        }
        // Reached after a logged failure too; other exceptions leave the method before anything is
        // stored.
        return cache[path] = opened;
    }

    static Texture OpenPicture(string name, string file)
    {
        // This reads just the header for the size; the texture gets two methods that open the file
        // again for its pixels.
        var picture = PictureFile.Open(file);
        return new Texture(name, picture.Width, picture.Height, picture.Read, picture.ReadHalf);
    }

    static string Normal(string path) => path.Contains('\\') ? path.Replace('\\', '/') : path;

    sealed class PathComparer : IEqualityComparer<(AssetKind Kind, string Path)>
    {
        public bool Equals((AssetKind Kind, string Path) a, (AssetKind Kind, string Path) b) =>
            a.Kind == b.Kind && string.Equals(a.Path, b.Path, StringComparison.OrdinalIgnoreCase);

        /// <summary>
        /// The hash has to ignore case as Equals does, or equal keys would miss each other.
        /// </summary>
        public int GetHashCode((AssetKind Kind, string Path) key) =>
            HashCode.Combine(key.Kind, string.GetHashCode(key.Path, StringComparison.OrdinalIgnoreCase));
    }
}
