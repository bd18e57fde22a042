using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Players without a country can't grow beyond a certain level. This lesson shows them on the world map where they can go.</summary>
static class CountryLesson
{
    public static bool IsGoingOn => GUIManager.Player.IsBusyWith(LessonOf.Countries) && GUIManager.Player.CurBGMapState == BGMapState.BGMapS_World;

    /// <summary>Whether the player is choosing one of the three countries. Nothing must lead him away from there.</summary>
    public static bool IsChoosing => IsGoingOn && GUIManager.Instance.IsOpened(NationWindow.Path);

    /// <summary>Points at a town to which the player can move. There is none before he has chosen a country.</summary>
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
