namespace Larkon.Engine;

/// <summary>
/// The fonts of the system that the game writes with: one family for its own texts, then whatever covers the scripts that
/// players may type.
/// </summary>
public sealed class Fonts
{
    static readonly string[] Regular = ["DejaVuSans.ttf", "Verdana.ttf", "LiberationSans-Regular.ttf", "Arial.ttf", "Helvetica.ttc", "NotoSans-Regular.ttf"];
    static readonly string[] Heavy = ["DejaVuSans-Bold.ttf", "Verdanab.ttf", "Verdana Bold.ttf", "LiberationSans-Bold.ttf", "Arialbd.ttf", "Arial Bold.ttf", "NotoSans-Bold.ttf"];
    static readonly string[] Others =
    [
        "NanumGothic.ttf", "NanumBarunGothic.ttf", "malgun.ttf", "AppleSDGothicNeo.ttc", "NotoSansCJK-Regular.ttc",
        "msgothic.ttc", "simsun.ttc", "DroidSansFallbackFull.ttf", "Arial Unicode.ttf", "seguisym.ttf",
    ];
    static readonly string[] HeavyOthers = ["NanumGothicBold.ttf", "NanumBarunGothicBold.ttf", "malgunbd.ttf", "NotoSansCJK-Bold.ttc"];

    static readonly Lazy<Fonts> Found = new(() => new Fonts(Folders()));

    readonly Dictionary<string, string> files = new(StringComparer.OrdinalIgnoreCase);
    readonly FontFace regular;
    readonly FontFace heavy;
    readonly List<Lazy<FontFace?>> others;
    readonly List<Lazy<FontFace?>> heavyOthers;

    public Fonts(IEnumerable<string> folders)
    {
        var options = new EnumerationOptions { RecurseSubdirectories = true, IgnoreInaccessible = true };
        foreach (var file in folders.Where(Directory.Exists).SelectMany(folder => Directory.EnumerateFiles(folder, "*.tt?", options)))
            files.TryAdd(Path.GetFileName(file), file);
        regular = Regular.Concat(files.Keys.Order()).Select(Open).FirstOrDefault(face => face?.Has('a') == true)
            ?? throw new FileNotFoundException("No usable font was found. Please install DejaVu Sans (on Debian: fonts-dejavu-core).");
        heavy = Heavy.Select(Open).FirstOrDefault(face => face != null) ?? regular;
        others = WhenNeeded(Others);
        heavyOthers = WhenNeeded(HeavyOthers);
    }

    /// <summary>The fonts of this machine, looked up once.</summary>
    public static Fonts System => Found.Value;

    public FontFace Main(bool bold) => bold ? heavy : regular;

    /// <summary>The first font that has the character; the main one when none has.</summary>
    public FontFace For(int character, bool bold)
    {
        var main = Main(bold);
        if (character < 0x250 || main.Has(character))
            return main;
        return (bold ? FirstWith(character, heavyOthers) : null) ?? FirstWith(character, others) ?? main;
    }

    /// <summary>Whether any font can show the character.</summary>
    public bool Has(int character) => For(character, false).Has(character);

    static FontFace? FirstWith(int character, List<Lazy<FontFace?>> faces)
    {
        foreach (var lazy in faces)
        {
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
            Log.Warning($"{file}: {failure.Message}");
            return null;
        }
    }
}
