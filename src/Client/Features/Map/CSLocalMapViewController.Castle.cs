/*
 * Sets up the castle map and takes it down again. The main building's level picks the picture: 9
 * still gives MyCityMap_1, 10 gives MyCityMap_2, and 40 or more gives MyCityMap_3. Closing removes
 * the picture, the effects and the sprites, then the castle's windows.
 */
using ZPGUIManager;

namespace Larkon.Client;

/// <summary>The player's own castle.</summary>
public sealed partial class CSLocalMapViewController
{
    /// <summary>The windows that belong to the castle and are closed with it.</summary>
    static readonly string[] CastleWindows = ["GUI/CollectUI/5562_WIN_PublicOffice", "GUI/UIGuildAgit/5802_WIN_MOSSpecial", "GUI/UIGuildAgit/6010_WIN_FormSpecial"];

    /// <summary>The valley around the castle fills up as the castle grows.</summary>
    static string GetMyCityMap() => CSPlayer.Instance.GetBuildingLV(GlobalVar.MainBuildingID) switch
    {
        < 10 => "Img/CompulsoryImg/MyCityMap/MyCityMap_1",
        < 40 => "Img/Background/MyCityMap/MyCityMap_2",
        _ => "Img/Background/MyCityMap/MyCityMap_3",
    };

    [OpensMap(BGMapState.BGMapS_MYCity)]
    void OpenCastle()
    {
        ShowBackground(GetMyCityMap());
        CSBackGroundViewController.Instance.LoadCloudShadow(true);
        CSBackGroundViewController.Instance.OpenSeasonEffect();
        // Draws nothing unless the player's map state is already the castle. It also asks for the
        // background again, which ShowBackground skips while a picture of that name lies there.
        MakeMyBuildingSprite();
        PlayerCalls.Do(PlayerCall.ToggleConstructTimeLineUI, 1);
        CSSoundController.Instance.AddAudioSource(null, "CompulsorySound/UISound/UI_CitySelect_SmallCity_01");
    }

    [ClosesMap(BGMapState.BGMapS_MYCity)]
    void CloseCastle()
    {
        RemoveBackground();
        CSBackGroundViewController.Instance.LoadCloudShadow(false);
        CSBackGroundViewController.Instance.CloseSeasonEffect();
        // Works from the keys that MakeSpriteObject collected, so a sprite put on the map in
        // another way would stay.
        DeleteAllLocalMapViewObject();
        GUIManager.Instance.Close_5129_WIN_Building();
        foreach (var window in CastleWindows)
            GUIManager.Instance.DeleteGUIObject(UIPathInfo.GetGUIPath(window));
        PlayerCalls.Do(PlayerCall.ClearQuestDialog);
    }
}
