using System.Globalization;

namespace Larkon.Client;

/// <summary>The base of all windows of the gem mine, with methods that fill their parts.</summary>
public abstract class MineWindow : UIManager2
{
    protected static long Floor => DungeonManager.Instance.JewelNationTID;

    protected static long Gallery => DungeonManager.Instance.JewelNationGID;

    protected static long Cell(string table, string column, long row) => CSVDataParser.Instance.GetCSVIntData(table, column, row);

    protected static string NameIn(string table, string column, long row) =>
        row > 0 ? CSVDataParser.Instance.GetKoreanName(table, column, row) ?? "" : "";

    protected static string Local(string key, params ReadOnlySpan<object?> values) =>
        string.Format(CultureInfo.InvariantCulture, CSUtils.GetLocalString(key) ?? "", values);

    protected static bool HasFullTrust(long gallery) => TrustOf(gallery) >= MineRules.FullTrust;

    protected static long TrustOf(long gallery) =>
        Math.Clamp(CSPlayer.Instance.MyNation?.Reputations[gallery]?.GetVarValue(ENUMLIST._FIN_REPUTE_VALUE) ?? 0, 0, MineRules.FullTrust);

    /// <summary>The path of a gallery's picture, or null.</summary>
    protected static string? DescriptionOf(long gallery) =>
        gallery < 1 ? null : "SecondBundles/Img/JewelNation/DescImg/" + CSVDataParser.Instance.GetStringData("NationGroup", "NATG_BG", gallery);

    /// <summary>A commander's small portrait; an empty picture for 0.</summary>
    protected static ControlContent Portrait(long commander) =>
        Image(commander > 0 ? "Img/" + CSCMDBasicInfo.Instance.GetCMDIconName_TID(commander) : null);

    protected static ControlContent Image(string? path) => ControlContent.Picture(path is null ? "icons/none" : path["Img/".Length..]);

    /// <summary>Shows a text that never changes.</summary>
    protected void AddText(string part, string key) => AddValue(part, (_, _, _) => Local(key));

    /// <summary>Shows a picture by its full path; no picture for null.</summary>
    protected void AddImage(string part, Func<long, string?> path) => AddValue(part, (control, key, _) =>
    {
        var picture = path(key) is { } found ? ImgFactory.LoadImage(found) : null;
        if (control.Get<TextureWidget>() is { } large)
            large.Texture = picture;
        else
            control.Get<Picture>()?.Texture = picture;
        return ControlContent.Nothing;
    });

    /// <summary>Calls a method that fills the part.</summary>
    protected void AddOwn(string part, Action<SceneObject, long> fill) => AddValue(part, (control, key, _) =>
    {
        fill(control, key);
        return ControlContent.Nothing;
    });

    protected void AddBar(string part, Func<float> value) => AddOwn(part, (bar, _) => bar.Get<ProgressBar>()!.Value = value());

    /// <summary>Fills a list and scrolls to its top, unless <paramref name="staysInPlace"/> is set.</summary>
    protected void FillList(string grid, IEnumerable<UIReuseContentsData> items, bool staysInPlace = false)
    {
        if (GetGameObject(grid)?.Get<UIReuseGrid>() is not { } list)
            return;
        list.ChangeItem([.. items]);
        if (!staysInPlace)
            list.SetPostion(0);
    }
}
