namespace Larkon.Client;

/// <summary>Loads pictures by path. A missing picture is reported once and replaced by a substitute of its kind.</summary>
public static class ImgFactory
{
    static readonly Texture Nothing = Texture.OfColor("missing", Color.Clear);

    /// <summary>The end of a path that was made from an empty cell of a table.</summary>
    const string NoPicture = "/-";

    /// <summary>Substitutes for missing pictures, by a part of the path.</summary>
    static readonly (string Part, string Instead)[] Substitutes =
    [
        ("/Portrait_MR/", "StartView/Image/CMD_00000_MR"), ("/Portrait_FR/", "StartView/Image/CMD_00000_FR"),
        ("/Item/ITEM_", "StartView/Image/ITEM_00000"), ("", "StartView/Image/loading_img"),
    ];

    public static Texture LoadImage(string path)
    {
        if (path.EndsWith(NoPicture, StringComparison.Ordinal))
            return Nothing;
        if (Find(path) is { } found)
            return found;
        Unhandled.Report("picture", path);
        return Find(Array.Find(Substitutes, one => path.Contains(one.Part, StringComparison.Ordinal)).Instead) ?? Nothing;
    }

    /// <summary>Loads the picture that a table's cell names; null if the cell is missing.</summary>
    public static Texture? GetImageFromCSV(string tableName, string fieldName, long key) =>
        CSVDataParser.Instance.GetCSVData(tableName, fieldName, key) is { } path ? LoadImage("Img/" + path) : null;

    /// <summary>
    /// Finds a picture. In some tables, the paths of portraits contain a folder too many. If the phone layout has no picture of its own, the desktop's is used.
    /// </summary>
    static Texture? Find(string path)
    {
        if (path.Contains("Img/Portrait_", StringComparison.Ordinal))
            path = path.Replace("Img/Img/", "Img/").Replace("Img/SecondBundles/", "SecondBundles/");
        var assets = Game.Current.Assets;
        return assets.Texture(UIPathInfo.GetConvertPathByPlatfrom(path)) ?? assets.Texture(UIPathInfo.GetOriginPath(path));
    }
}
