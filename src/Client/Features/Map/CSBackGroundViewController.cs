using ZPGUIManager;
using static Larkon.Client.BGMapState;

namespace Larkon.Client;

/// <summary>Changes the map. The player always looks at one map, and nothing else can change it.</summary>
public sealed partial class CSBackGroundViewController : IAccountState
{
    /// <summary>Maps that can show different places. Changing to the same map draws it again.</summary>
    static readonly BGMapState[] MapsOfManyPlaces =
        [BGMapS_World, BGMapS_City, BGMapS_Farm, BGMapS_Scenario, BGMapS_Guild_City, BGMapS_Guild_House, BGMapS_Guild_Chaos];

    public static CSBackGroundViewController Instance => Singleton<CSBackGroundViewController>.Instance;

    public BGMapState CurBGMapState { get => CSPlayer.Instance.CurBGMapState; private set => CSPlayer.Instance.CurBGMapState = value; }

    /// <summary>Whether a click on the ground sends the player's troop there.</summary>
    public bool IsMovableMapState => CurBGMapState is BGMapS_Dungeon or BGMapS_Guild_House or BGMapS_Jewel_Dungeon;

    /// <inheritdoc cref="ChangeState(BGMapState, bool)"/>
    public bool ChangeState(BGMapState state) => ChangeState(state, isMakeHUD: true);

    /// <summary>Shows another map. Does nothing if it is shown already, or if no method opens it.</summary>
    /// <param name="isMakeHUD">Whether the menus are created again. After a battle or a dungeon, the caller does that.</param>
    /// <returns>Whether the map has changed.</returns>
    public bool ChangeState(BGMapState state, bool isMakeHUD)
    {
        var before = CurBGMapState;
        if (state == before && !MapsOfManyPlaces.Contains(state))
            return false;
        if (!MapSteps.IsThere(state))
        {
            Unhandled.Report("map", $"{state}");
            return false;
        }
        MapSteps.Close(before, state);
        CSLocalMapViewController.Instance.CloseMap(before, state);
        UIPrefabManager.Instance.ResetDepths();
        CurBGMapState = state;
        MapArrows.ClearArrowBtns();
        MapSteps.Open(state);
        ChatOutput.Instance.MoveChat(before, state);
        AttackNotices.PutInPlace();
        CSWdgScrollText.Update_Wdg_Text(before, state);
        CSUtils.Instance.IsHUDMainBtnState = true;
        if (state is BGMapS_None or BGMapS_Dungeon)
            return true;
        if (isMakeHUD)
        {
            HudMenu.Instance.InitHUDMenu();
            if (state == BGMapS_MYCity)
                SpecialOffers.Instance.Open_5608_WIN_StoreEvent();
        }
        MapButtons.UpdateHUDMainBtnFontsize();
        return true;
    }

    /// <summary>Leaves the maps of the guild. Called when the player no longer belongs to one.</summary>
    public void CheckGuildRelated()
    {
        if (CurBGMapState is BGMapS_Guild_City or BGMapS_Guild_Chaos)
            ChangeState(BGMapS_MYCity);
        else if (CurBGMapState == BGMapS_Guild_House)
            RequestLeaveGuildAgit(BGMapS_MYCity);
    }

    [DialogAnswer("GCSYS_NOTJOINED_GUILD")]
    void LeaveMapOfGuild() => ChangeState(BGMapS_MYCity);
}
