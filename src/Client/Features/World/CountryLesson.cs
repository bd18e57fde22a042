using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Nobody grows any more who stays in the land that all share. On the map of the world a lord is shown where he can go.</summary>
static class CountryLesson
{
    public static bool IsGoingOn => GUIManager.Player.IsBusyWith(LessonOf.Countries) && GUIManager.Player.CurBGMapState == BGMapState.BGMapS_World;

    /// <summary>Whether the three countries lie before him. Nothing calls him away from there.</summary>
    public static bool IsChoosing => IsGoingOn && GUIManager.Instance.IsOpened(NationWindow.Path);

    /// <summary>Which country it shall be is up to him. Then an arrow leads to the town that takes him in.</summary>
    public static bool Point()
    {
        if (MapArrows.IsHavingArrowBtns())
            return true;
        var town = GUIManager.Data.Tables.Rows("WorldProvince").Where(province => new ProvinceView(province).IsMovable)
            .Select(province => CWorldMapViewController.GetCitySprite(province.ID)).FirstOrDefault(town => town != null);
        if (town != null)
            MapArrows.PointDownAt(town);
        return town != null;
    }
}
