/*
 * Keeps the music and effects volumes in the sound controller as fractions, while the sliders and
 * labels show percents. A moved slider writes its volume there, then has its label and toggle
 * updated from it. The on/off toggles don't touch the sound themselves: they move the slider and
 * rely on its change to do the rest. Both volumes go to the server when the window closes, and
 * also before logging out or quitting. The two battle toggles write straight to their managers and
 * aren't part of that message.
 */
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>The options: the volumes, which change at once and are saved when the window closes, and the buttons to log out or to quit.</summary>
sealed class OptionsWindow : WindowCode<OptionsWindow>
{
    const int MusicText = 3900640;
    const int EffectsText = 3900641;
    const int News = 3900833;
    const int EffectsInBattle = 5148010;
    const int SignsInBattle = 5148011;

    /// <summary>The volume in percent when a sound is switched on.</summary>
    const float SwitchedOn = 50;

    static Uri? NewsPage => GlobalConfig.Instance.Settings.Page("Notice");

    static bool IsMobileEdition => GlobalConfig.Instance.ServerType is ServerType.FERRA_MOBILE or ServerType.FERRA_MOBILE_Test;

    static string Path => GUIPath("GUI/CompulsoryGUI/HUDMainUI/5148_WIN_Option" + (IsMobileEdition ? "_Mobile" : ""));

    static CSSoundController Sound => CSSoundController.Instance;

    /// <summary>Opens the options. On phones, players without an account of their own can't log out.</summary>
    static void ButtonClicked_5133_BTN_Option()
    {
        HudMenu.CloseSubMenus();
        if (ToggleGUIObject(Path) is { } opened && IsMobileEdition)
            opened.SetVisibleControl<PnxButton>("5148_BTN_LogOut", Player.IsBindingIDInMobile);
    }

    static void Onxxx_5148_HSR_BgmVolume(PnxHorizontalSlider slider) => slider.Value = Sound.BGSountVolume * 100;

    static void Onxxx_5148_HSR_EffectVolume(PnxHorizontalSlider slider) => slider.Value = Sound.EffectSountVolume * 100;

    /// <summary>
    /// Set without an event, because the event would run Switch: showing a volume of 0.3 would turn
    /// the toggle on and push the slider to 50.
    /// </summary>
    static void Onxxx_5148_TGL_BgmVolume(PnxToggle toggle) => toggle.SetValueWithoutEvent(Sound.BGSountVolume > 0);

    static void Onxxx_5148_TGL_EffectVolume(PnxToggle toggle) => toggle.SetValueWithoutEvent(Sound.EffectSountVolume > 0);

    static string Onxxx_5148_LBL_BgmVolume() => VolumeText(MusicText, Sound.BGSountVolume);

    static string Onxxx_5148_LBL_EffectVolume() => VolumeText(EffectsText, Sound.EffectSountVolume);

    static void Changed_5148_HSR_BgmVolume(PnxHorizontalSlider slider)
    {
        // A slider at 35 gives 0.35. This must come before the updates, because the label and the
        // toggle read the volume back from the controller; at 0 the toggle goes off.
        Sound.BGSountVolume = slider.Value / 100;
        UpdateControlSpecial(Path, "5148_LBL_BgmVolume");
        UpdateControlSpecial(Path, "5148_TGL_BgmVolume");
    }

    static void Changed_5148_HSR_EffectVolume(PnxHorizontalSlider slider)
    {
        Sound.EffectSountVolume = slider.Value / 100;
        UpdateControlSpecial(Path, "5148_LBL_EffectVolume");
        UpdateControlSpecial(Path, "5148_TGL_EffectVolume");
    }

    static void Changed_5148_TGL_BgmVolume(PnxToggle toggle) => Switch(toggle, "5148_HSR_BgmVolume");

    static void Changed_5148_TGL_EffectVolume(PnxToggle toggle) => Switch(toggle, "5148_HSR_EffectVolume");

    static string? Onxxx_5148_TGL_BattleViewEffect(PnxToggle toggle)
    {
        toggle.SetValueWithoutEvent(CSParticleEffectMgr.Instance.IsViewBattleEffect);
        return Text(EffectsInBattle);
    }

    static string? Onxxx_5148_TGL_BattleViewBuff(PnxToggle toggle)
    {
        toggle.SetValueWithoutEvent(CSBuffBasicManager.Instance.IsBattleBuffView);
        return Text(SignsInBattle);
    }

    static void Changed_5148_TGL_BattleViewEffect(PnxToggle toggle) => CSParticleEffectMgr.Instance.IsViewBattleEffect = toggle.Value;

    static void Changed_5148_TGL_BattleViewBuff(PnxToggle toggle) => CSBuffBasicManager.Instance.IsBattleBuffView = toggle.Value;

    static void Closed_5148_WIN_Option() => SendVolumes();

    /// <summary>
    /// Sends nothing itself: closing the window leads to Closed_5148_WIN_Option, which does.
    /// </summary>
    static void ButtonClicked_5148_BTN_Apply() => DeleteGUIObject(Path);

    static void ButtonClicked_5148_BTN_LogOut()
    {
        // Comes before the message, so that saving doesn't depend on the window being closed
        // during the logout.
        SendVolumes();
        MsgSystem.OnMsg("SYS_GAME_LOGOUT");
    }

    static void ButtonClicked_5148_BTN_EndApp()
    {
        SendVolumes();
        MsgSystem.OnMsg("SYS_Exit_Game");
    }

    /// <summary>
    /// Without a page the button gets no content. The click handler takes the page to be non-null,
    /// so the button may be clicked only when this returned the text.
    /// </summary>
    static ControlContent Onxxx_5148_BTN_ViewNotice() => NewsPage is null ? ControlContent.Nothing : Text(News);

    static void ButtonClicked_5148_BTN_ViewNotice() => Game.Current.Host.Open(NewsPage!);

    static string VolumeText(int name, float volume) => $"{Text(name)} ( {Percent(volume)} )";

    /// <summary>Rounds down to whole percents. A volume that was set in percents may be slightly too low because of rounding.</summary>
    static long Percent(float volume) => (long)(volume * 100 + 0.001f);

    /// <summary>
    /// The earlier volume isn't remembered: 80, switched off and on again, comes back as 50.
    /// Setting the slider's value is enough, as its change handler passes it to the sound
    /// controller.
    /// </summary>
    static void Switch(PnxToggle toggle, string slider)
    {
        if (toggle.ParentWindow?.GetControlByType<PnxHorizontalSlider>(slider) is { } found)
            found.Value = toggle.Value ? SwitchedOn : 0;
    }

    static void SendVolumes() =>
        CSGameConnector.Instance.SendSoundVolume(Percent(Sound.BGSountVolume), Percent(Sound.EffectSountVolume));
}
