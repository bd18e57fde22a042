using ZPGUIManager;
using static Larkon.Client.BGMapState;

namespace Larkon.Client;

/// <summary>Leads from one map to the next. The player always looks at one of them, and there is no other way to change it.</summary>
public sealed partial class CSBackGroundViewController : IAccountState
{
    /// <summary>The maps that show many places: going there again draws another one.</summary>
    static readonly BGMapState[] OfManyPlaces =
        [BGMapS_World, BGMapS_City, BGMapS_Farm, BGMapS_Scenario, BGMapS_Guild_City, BGMapS_Guild_House, BGMapS_Guild_Chaos];

    public static CSBackGroundViewController Instance => Singleton<CSBackGroundViewController>.Instance;

    public BGMapState CurBGMapState { get => CSPlayer.Instance.CurBGMapState; private set => CSPlayer.Instance.CurBGMapState = value; }

    /// <summary>Whether a touch of the ground is an order to walk there.</summary>
    public bool IsMovableMapState => CurBGMapState is BGMapS_Dungeon or BGMapS_Guild_House or BGMapS_Jewel_Dungeon;

    /// <inheritdoc cref="ChangeState(BGMapState, bool)"/>
    public bool ChangeState(BGMapState state) => ChangeState(state, isMakeHUD: true);

    /// <summary>Shows another map. Nothing at all happens if it is shown already, or if there is no such map yet.</summary>
    /// <param name="isMakeHUD">Whether the menus are made anew. Who comes back from a battle or a dungeon does that himself.</param>
    /// <returns>Whether the map has changed.</returns>
    public bool ChangeState(BGMapState state, bool isMakeHUD)
    {
        var before = CurBGMapState;
        if (state == before && !OfManyPlaces.Contains(state))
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

    /// <summary>The player has left his guild, and can't stay on its maps.</summary>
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
