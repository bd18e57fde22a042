using ZPGUIManager;

namespace Larkon.Client;

/// <summary>The player's own castle.</summary>
public sealed partial class CSLocalMapViewController
{
    /// <summary>The background of the castle. It changes with the castle's level, and on the shared server it is another place.</summary>
    static string GetMyCityMap() => CSPlayer.Instance.Level switch
    {
        _ when IsBeyondSeaGate => "Img/backgrounds/quay",
        < 10 => "Img/CompulsoryImg/MyCityMap/MyCityMap_1",
        < 40 => "Img/Background/MyCityMap/MyCityMap_2",
        _ => "Img/Background/MyCityMap/MyCityMap_3",
    };

    [OpensMap(BGMapState.BGMapS_MYCity)]
    void OpenCastle()
    {
        OpenMap(GetMyCityMap());
        CSBackGroundViewController.Instance.LoadCloudShadow(true);
        CSBackGroundViewController.Instance.OpenSeasonEffect();
        MakeMyBuildingSprite();
        CSSoundController.Instance.AddAudioSource(null, "CompulsorySound/UISound/UI_CitySelect_SmallCity_01");
    }

    [ClosesMap(BGMapState.BGMapS_MYCity)]
    static void CloseCastle()
    {
        CSBackGroundViewController.Instance.LoadCloudShadow(false);
        CSBackGroundViewController.Instance.CloseSeasonEffect();
        BuildingWindow.Close_5129_WIN_Building();
        MissionOffers.Instance.ClearQuestDialog();
    }
}
