namespace Larkon.Client;

/// <summary>
/// Converts the path of a window, an effect or a text board to the one for the present
/// edition and layout. Windows are opened, found and closed by the converted path.
/// </summary>
public sealed class UIPathInfo
{
    const string Korean = "_Kor/";
    const string Desktop = "GUI/";
    const string Phone = "GUIMobile/";
    const string StartView = "StartView/";
    const string PhoneStartView = "TolmiStartView/";

    static readonly string[] CountryFolders =
    [
        "GUI/CompulsoryGUI_Kor/", "GUI/GUI_Kor/", "CompulsoryTextBoard/TextBoard_Kor/", "CompulsoryEffect_Kor/", "Effect/CompulsoryEffect_Kor/",
    ];

    readonly Dictionary<(bool IsMobile, string Path), string> cache = [];

    public static UIPathInfo Instance => Singleton<UIPathInfo>.Instance;

    /// <summary>The path for the present edition and layout.</summary>
    public static string GetGUIPath(string path) => Instance.Convert(path);

    /// <summary>The path for the present layout, for files of the start view. They have versions for phones, but none for countries.</summary>
    public static string GetConvertPathByPlatfrom(string path) =>
        GlobalConfig.Instance.IsMobile ? Swap(path, StartView, PhoneStartView) : path;

    /// <summary>The original path, for editions and layouts that have no version of their own.</summary>
    public static string GetOriginPath(string path)
    {
        path = Swap(Swap(path, Phone, Desktop), PhoneStartView, StartView);
        foreach (var folder in CountryFolders)
        {
            foreach (var country in new[] { "_Jpn/", "_Cha/" })
                path = Swap(path, folder.Replace(Korean, country), folder);
        }
        return path;
    }

    string Convert(string path)
    {
        var config = GlobalConfig.Instance;
        if (cache.TryGetValue((config.IsMobile, path), out var converted))
            return converted;
        var country = config.ServerType switch
        {
            ServerType.CHINA => "_Cha/",
            ServerType.JAPAN or ServerType.JAPAN_TEST => "_Jpn/",
            _ => Korean,
        };
        converted = Array.Find(CountryFolders, folder => path.StartsWith(folder, StringComparison.Ordinal)) is { } folder
            ? path.Replace(folder, folder.Replace(Korean, country))
            : path;
        if (config.IsMobile && path != Desktop)
            converted = Swap(Swap(converted, Desktop, Phone), StartView, PhoneStartView);
        return cache[(config.IsMobile, path)] = converted;
    }

    static string Swap(string path, string start, string by) =>
        path.StartsWith(start, StringComparison.Ordinal) ? by + path[start.Length..] : path;
}
