namespace Larkon.Client;

/// <summary>Pictures by their paths. One that is missing is reported once, and another one of its kind stands in for it.</summary>
public static class ImgFactory
{
    static readonly Texture Nothing = Texture.OfColor("missing", Color.Clear);

    /// <summary>Ends the path that is made of an empty cell.</summary>
    const string NoPicture = "/-";

    /// <summary>What stands in for a picture by a part of its path.</summary>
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

    /// <summary>The picture that a cell names; none when the cell is missing.</summary>
    public static Texture? GetImageFromCSV(string tableName, string fieldName, long key) =>
        CSVDataParser.Instance.GetCSVData(tableName, fieldName, key) is { } path ? LoadImage("Img/" + path) : null;

    /// <summary>Tables name some portraits with a folder too many. What the phone layout has no copy of is that of the desktop.</summary>
    static Texture? Find(string path)
    {
        if (path.Contains("Img/Portrait_", StringComparison.Ordinal))
            path = path.Replace("Img/Img/", "Img/").Replace("Img/SecondBundles/", "SecondBundles/");
        var assets = Game.Current.Assets;
        return assets.Texture(UIPathInfo.GetConvertPathByPlatfrom(path)) ?? assets.Texture(UIPathInfo.GetOriginPath(path));
    }
}
