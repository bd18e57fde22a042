using System.Globalization;

namespace Larkon.Client;

/// <summary>
/// What the windows of the gem mine have in common: texts with keys of their own, pictures by whole paths, and the gallery that they are about. They are
/// called as their templates: <see cref="CSG46_1"/> is the way in with the mouths of the galleries (<see cref="CSG46_2"/>), <see cref="CSG46_3"/> a gallery,
/// <see cref="CSG46_5"/> the bars on a floor with its shafts (<see cref="CSG46_11"/>), <see cref="CSG46_6"/> the barracks, <see cref="CSG46_7"/> the foreman,
/// <see cref="CSG46_8"/> the horn stone, <see cref="CSG46_9"/> a defeat, <see cref="CSG46_10"/> the rewards, and <see cref="CSG46_12"/> the skills that don't count.
/// </summary>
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

    /// <summary>A view of a gallery.</summary>
    protected static string? DescriptionOf(long gallery) =>
        gallery < 1 ? null : "SecondBundles/Img/JewelNation/DescImg/" + CSVDataParser.Instance.GetStringData("NationGroup", "NATG_BG", gallery);

    /// <summary>Shows a commander's small portrait; nothing where there is none.</summary>
    protected static ControlContent Portrait(long commander) =>
        Image(commander > 0 ? "Img/" + CSCMDBasicInfo.Instance.GetCMDIconName_TID(commander) : null);

    protected static ControlContent Image(string? path) => ControlContent.Picture(path is null ? "icons/none" : path["Img/".Length..]);

    /// <summary>A text that never changes.</summary>
    protected void AddText(string part, string key) => AddValue(part, (_, _, _) => Local(key));

    /// <summary>A picture outside of the usual folder.</summary>
    protected void AddImage(string part, Func<long, string?> path) => AddValue(part, (control, key, _) =>
    {
        var picture = path(key) is { } found ? ImgFactory.LoadImage(found) : null;
        if (control.Get<TextureWidget>() is { } large)
            large.Texture = picture;
        else
            control.Get<Picture>()?.Texture = picture;
        return ControlContent.Nothing;
    });

    /// <summary>A part that fills itself.</summary>
    protected void AddOwn(string part, Action<SceneObject, long> fill) => AddValue(part, (control, key, _) =>
    {
        fill(control, key);
        return ControlContent.Nothing;
    });

    protected void AddBar(string part, Func<float> value) => AddOwn(part, (bar, _) => bar.Get<ProgressBar>()!.Value = value());

    /// <summary>Fills a long list, and begins at its top.</summary>
    protected void FillList(string grid, IEnumerable<UIReuseContentsData> items)
    {
        if (GetGameObject(grid)?.Get<UIReuseGrid>() is not { } list)
            return;
        list.ChangeItem([.. items]);
        list.SetPostion(0);
    }
}
