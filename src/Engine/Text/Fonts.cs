/*
 * Chooses a font for each character: the built-in one of the wanted weight, then fallbacks among
 * the font files found in the given folders. The constructor only indexes files by name; a
 * fallback is read when a search in For first reaches it. Each one is kept, so later searches do
 * not open the file again.
 */
namespace Larkon.Engine;

/// <summary>The game's own font, then fonts of the system for characters that it lacks.</summary>
public sealed class Fonts
{
    /// <summary>
    /// The order is the order of preference, as FirstWith takes the first font that has the
    /// character.
    /// </summary>
    static readonly string[] FallbackFiles =
    [
        "NanumGothic.ttf", "NanumBarunGothic.ttf", "malgun.ttf", "AppleSDGothicNeo.ttc", "NotoSansCJK-Regular.ttc",
        "msgothic.ttc", "simsun.ttc", "DroidSansFallbackFull.ttf", "DejaVuSans.ttf", "Arial Unicode.ttf", "seguisym.ttf",
    ];
    static readonly string[] HeavyFallbackFiles = ["NanumGothicBold.ttf", "NanumBarunGothicBold.ttf", "malgunbd.ttf", "NotoSansCJK-Bold.ttc", "DejaVuSans-Bold.ttf"];

    /// <summary>
    /// The folders are searched when System is first used, not when the class is loaded.
    /// </summary>
    static readonly Lazy<Fonts> Found = new(() => new Fonts(Folders()));

    readonly Dictionary<string, string> files = new(StringComparer.OrdinalIgnoreCase);
    readonly FontFace regular = OwnLetters.Read("Inter-Regular");
    readonly FontFace heavy = OwnLetters.Read("Inter-SemiBold");
    readonly List<Lazy<FontFace?>> fallbacks;
    readonly List<Lazy<FontFace?>> heavyFallbacks;

    public Fonts(IEnumerable<string> folders)
    {
        var options = new EnumerationOptions { RecurseSubdirectories = true, IgnoreInaccessible = true };
        // The pattern covers both .ttf and .ttc. The list of folders mixes platforms, and
        // enumerating a missing one would throw, hence the filter. If a file name occurs twice,
        // the first one found stays.
        foreach (var file in folders.Where(Directory.Exists).SelectMany(folder => Directory.EnumerateFiles(folder, "*.tt?", options)))
            files.TryAdd(Path.GetFileName(file), file);
        // Needs the filled index, because WhenNeeded drops names that are not in it.
        fallbacks = WhenNeeded(FallbackFiles);
        heavyFallbacks = WhenNeeded(HeavyFallbackFiles);
    }

    /// <summary>The fonts of this machine, searched for once.</summary>
    public static Fonts System => Found.Value;

    public FontFace Main(bool bold) => bold ? heavy : regular;

    /// <summary>The first font that has the character; the main one if none has.</summary>
    public FontFace For(int character, bool bold)
    {
        var main = Main(bold);
        // Characters below 0x250 stay with the main font even if it lacks them, without a search.
        if (character < 0x250 || main.Has(character))
            return main;
        // Bold text falls back to a regular font before it gives up, so a character may appear in
        // a lighter weight.
        return (bold ? FirstWith(character, heavyFallbacks) : null) ?? FirstWith(character, fallbacks) ?? main;
    }

    /// <summary>Whether any font can show the character.</summary>
    public bool Has(int character) => For(character, false).Has(character);

    static FontFace? FirstWith(int character, List<Lazy<FontFace?>> faces)
    {
        foreach (var lazy in faces)
        {
            // Value opens the file on first use. A font that failed to open stays null and is
            // passed over from then on.
            if (lazy.Value is { } face && face.Has(character))
                return face;
        }
        return null;
    }

    List<Lazy<FontFace?>> WhenNeeded(string[] names) => [.. names.Where(files.ContainsKey).Select(name => new Lazy<FontFace?>(() => Open(name)))];

    static IEnumerable<string> Folders()
    {
        var home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        return
        [
            Environment.GetFolderPath(Environment.SpecialFolder.Fonts), "/usr/share/fonts", "/usr/local/share/fonts",
            Path.Combine(home, ".fonts"), Path.Combine(home, ".local/share/fonts"), "/System/Library/Fonts", "/Library/Fonts",
        ];
    }

    FontFace? Open(string name)
    {
        if (!files.TryGetValue(name, out var file))
            return null;
        try
        {
            return FontFace.Read(name, File.ReadAllBytes(file));
        }
        catch (Exception failure) when (failure is IOException or InvalidDataException or UnauthorizedAccessException)
        {
            // An unreadable font costs only a warning, and the search goes on with the next one.
            Log.Warning($"{file}: {failure.Message}");
            return null;
        }
    }
}
