using static Larkon.Shared.ENUMLIST;

namespace Larkon.Client;

/// <summary>The stage of a battle: its beginning, its end and the weather.</summary>
public sealed partial class BattleViewForDesign : BattleView
{
    /// <summary>The distance from the upper edge of the screen to the signs for the beginning and end of a battle.</summary>
    const int SignTop = 244;

    /// <summary>The signs that announce the battle until the first turn.</summary>
    readonly List<SceneObject> announcement = [];

    /// <summary>The word that is shown after a victory.</summary>
    SceneObject? victory;

    public static BattleViewForDesign Instance => SceneService.Of<BattleViewForDesign>();

    static bool IsWinter => GlobalInfo.Instance.GetVarValue(_FIN_SUN) == 4;

    /// <summary>Whether the enemy's master defends in the enemy's place. It changes the next battle's announcement.</summary>
    public bool IsMasterofOtherUser { get; set; }

    [OnRaised("TEXTBOX_MASTER_DEFENCE")]
    static void HearOfMaster() => Instance.IsMasterofOtherUser = true;

    public void OnBattleStart()
    {
        const float announced = 2.5f;
        var pace = Manager.BattleAccParameter;
        announcement.Clear();
        if (!GlobalConfig.Instance.IsTolmiPhone && ShowSign("CompulsoryEffect/BattleStart/BattleStart") is { } sign)
            announcement.Add(sign);
        ShowBanner();
        MarchIn();
        IsMasterofOtherUser = false;
        Manager.IsDeputyWinForTutorial = false;
        CheckBattleTutorials(announced * pace);
        Run(Manager.StartUpdateASPE());
        Manager.IsBattleStarted = true;
        Manager.CurbattleTurn = 0;
    }

    /// <summary>Removes the announcement of the battle at its first turn.</summary>
    void EndAnnouncement()
    {
        const double seconds = 0.15;
        if (announcement.Count == 0)
            return;
        foreach (var sign in announcement.Where(sign => sign.Exists()))
        {
            sign.CancelTweens();
            sign.ScaleTo(sign.LocalScale * 0.2f, seconds, "easeInQuad");
            sign.Destroy(seconds);
        }
        announcement.Clear();
        GUI.DeleteGUIObject(UIPathInfo.GetGUIPath("GUI/CompulsoryGUI/BattleUI/5566_WIN_LeftCmdStart"));
        GUI.DeleteGUIObject(UIPathInfo.GetGUIPath("GUI/CompulsoryGUI/BattleUI/5567_WIN_RightCmdStart"));
        EmptyStage();
    }

    public void OnEndBattle(long winner)
    {
        const long won = 1;
        const long lost = 2;
        Manager.IsBattleStarted = false;
        Manager.DeleteSkillNameUI(0, 0);
        Manager.ResetSprite(Manager.LeftCommanderID);
        Manager.ResetSprite(Manager.RightCommanderID);
        ClearStage();
        CSSoundController.Instance.EndBGM();
        CSCameraManager.Instance.MCam?.SetMainCamPosCenter();
        if (winner == lost)
            ShowSign("CompulsoryEffect_Kor/BattleLose/BattleLose");
        if (winner != won)
            return;
        ShowSign("CompulsoryEffect/BattleWin/BattleWin");
        victory = ShowPicture("Effect/CompulsoryEffect_Kor/Materials/Battle/PIC_Win", 60, 1.4f, 2);
    }

    /// <summary>Removes the word for the victory, as the window with the result would cover half of it.</summary>
    public void TakeDownVictory()
    {
        if (victory.Exists())
            victory.Destroy();
    }

    public void ShowSuccessFlagwarEffect() => ShowSign("CompulsoryEffect_Kor/gawar/gawar_success", 400);

    public void ShowFailFlagwarEffect() => ShowSign("CompulsoryEffect_Kor/gawar/gawar_fail", 400);

    /// <summary>Begins or ends rain or snow. If the battlefield doesn't exist yet, tries again after two seconds.</summary>
    public void OnShowBattleWeather(bool isShow)
    {
        if (!Manager.BackgroundGO.Exists())
        {
            if (isShow)
                KXTimer.ReserveFunctions(2, "StartShowBattleWeather");
            return;
        }
        var field = Manager.BackgroundGO;
        if (field.Child(IsWinter ? "SnowSet" : "RainSet") is { } weather && field.Child("ClearSet") is { } clear)
        {
            (weather.ActiveSelf, clear.ActiveSelf) = (isShow, !isShow);
            if (GlobalConfig.Instance.IsMobile && weather.Child(IsWinter ? "SnowFog" : "RainFog") is { } fog)
                fog.ActiveSelf = false;
        }
        field.Child("DLight_01")?.Get<KXFieldLightEffect>()?.ShowLight(!isShow);
        OnShowWeatherEffect(isShow, GetWeatherPath());
    }

    /// <summary>The path of the weather's effect: snow in winter, otherwise rain.</summary>
    public string GetWeatherPath() => IsWinter ? "Background/Snow/Snow" : "StartView/TitleSky/FXRain/FXRain";

    /// <summary>Shows an effect in front of the whole scene until it is turned off. It doesn't move with the camera.</summary>
    public void OnShowWeatherEffect(bool turnOn, string path)
    {
        if (!turnOn)
            DeleteEffect(path, 0);
        else if (FindEffect(path) is null && EffectFactory.Instance.Make(path, Effects) is { } weather)
            PutInFront(weather, weather.LocalPosition);
    }

    /// <summary>Shows light on a revived commander.</summary>
    public void ShowRevival(bool isLeft) => ShowEffectAt("SkillMagic/Effects/sacredGround", PlaceOf(isLeft), isLeft);

    /// <summary>Whether a commander is shown on the left. A friend who gets help stands on the opposite side.</summary>
    public bool StandsLeft(long cmd_id) => TroopOf(cmd_id) is { } troop ? CSBattleObjectMgr.IsLeftPosition(troop.Position) : Manager.IsLeftCommander(cmd_id);

    public void DeleteEffect(string path, float seconds) => FindEffect(path)?.Destroy(seconds);

    /// <summary>Removes everything from the stage, and cancels steps that would otherwise run in the next battle.</summary>
    public void ClearAllEffects()
    {
        ClearStage();
        ReleaseTroops();
        Effects.Destroy();
    }

    [DelayedCall("PlayAnimation")]
    static void PlayAnimation(string ani, long id) => Instance.PlayAnimation(id, ani);

    /// <summary>Moves a troop along the stage. As in all delayed calls, the seconds don't depend on the speed of the battle.</summary>
    [DelayedCall("CommanderMoveToRsv")]
    static void CommanderMoveToRsv(long targetID, float x, float time, string? easeType)
    {
        if (Instance.TroopOf(targetID) is { } troop)
            troop.MoveTo(troop.Owner.LocalPosition with { X = x }, time, easeType ?? "easeOutExpo");
    }

    /// <summary>
    /// Shows the first effect of a skill, or for "damage" the one of its hit, at a place of the stage.
    /// If the user is the target, it is his own place. With the time 0 the effect ends by itself.
    /// </summary>
    [DelayedCall("BSEffectRsv")]
    static void BSEffectRsv(long skillID, long attackerID, long targetID, float time, string? type, long position)
    {
        var isLeft = Manager.IsLeftCommander(attackerID);
        var place = (attackerID == targetID ? isLeft ? 1 : 4 : position) switch
        {
            1 => PlaceOf(isLeft: true),
            2 => 114,
            3 => 721,
            4 => PlaceOf(isLeft: false),
            11 => 330,
            12 => 470,
            _ => 959,
        };
        var effect = Instance.ShowSkillEffect(skillID, type == "damage" ? Arrival : Launch, place, isLeft);
        if (time > 0)
            effect?.Destroy(time);
    }

    [DelayedCall("BSCameraShakeRsv")]
    static void BSCameraShakeRsv(float y, float time, string? easeType) => CSCameraManager.Instance.Move_Shake(y, time, easeType ?? "easeOutExpo");

    [DelayedCall("DeleteEffectInBattle")]
    static void DeleteEffectInBattle(string effectName) => Instance.DeleteEffect(effectName, 0);

    [DelayedCall("DeleteMainBuildingLvUpEffect")]
    static void DeleteMainBuildingLvUpEffect(string effectPath) => Instance.DeleteEffect(effectPath, 0);

    [DelayedCall("StartShowBattleWeather")]
    static void StartShowBattleWeather()
    {
        if (Manager.BackgroundGO.Exists())
            Instance.OnShowBattleWeather(true);
    }

    SceneObject? FindEffect(string path) => Effects.Children.FirstOrDefault(effect => effect.Name == path);

    void ClearStage()
    {
        StopRoutines(nameof(After));
        DeleteLastMoveEffectSound();
        EmptyStage();
    }

    /// <summary>Shows a sign in the middle of the screen.</summary>
    SceneObject? ShowSign(string path, int top = SignTop) => ShowEffect(path, MainScreenController.DefaultXResolution / 2, top);

    /// <summary>Shows an effect in front of the stage, at a point in design units. It replaces an effect with the same path.</summary>
    /// <param name="y">Counted down from the upper edge.</param>
    public SceneObject? ShowEffect(string path, float x, float y)
    {
        DeleteEffect(path, 0);
        if (EffectFactory.Instance.Make(path, Effects) is not { } effect)
            return null;
        PutInFront(effect, CSCameraManager.Instance.GetWorldPosFromPixelPos(x, MainScreenController.DefaultYResolution - y, 0));
        if (effect.Get<ScoredEffect>() is { } played)
            (played.Speed, played.Country) = (1 / Manager.BattleAccParameter, Player.MyCountryID);
        return effect;
    }

    /// <summary>Puts an object in front of the fixed camera, as a camera in the middle of the world would show it.</summary>
    static void PutInFront(SceneObject thing, System.Numerics.Vector3 place)
    {
        var cameras = CSCameraManager.Instance;
        thing.WorldPosition = cameras.EffectCamera is { } front ? front.Owner.WorldPosition + place with { Z = front.Distance + place.Z / 1000 } : place;
    }

    /// <summary>Shows the banner of the battle. In the Chinese edition all banners have one size, and move up.</summary>
    void ShowBanner()
    {
        var isChina = GlobalConfig.Instance.ServerType == ServerType.CHINA;
        var path = IsMasterofOtherUser ? "Img/CompulsoryImg/UI/Battle_Start_Lord_top" : "Img/CompulsoryImg/UI/Battle_Start_Vs_text";
        var scale = IsMasterofOtherUser || isChina ? 0.8f : 1.4f;
        if (ShowPicture(path, 110, 0.4f, 2.7f) is not { } banner)
            return;
        if (isChina)
            banner.MoveTo(banner.LocalPosition with { Y = 26 }, 0.1);
        banner.ScaleTo(new(scale, scale, 1), 1, delay: 0.1);
        announcement.Add(banner);
    }

    /// <summary>Shows a picture in the middle of the stage for some seconds at normal speed.</summary>
    SceneObject? ShowPicture(string path, int top, float scale, float seconds)
    {
        var picture = ResourceMgr.AllocImage(Effects, UIPathInfo.GetGUIPath(path), 0, top, 0).Owner;
        PutInFront(picture, picture.WorldPosition with { X = 0, Z = -1 });
        picture.LocalScale = new(scale, scale, 1);
        picture.Destroy(seconds * Manager.BattleAccParameter);
        return picture;
    }

    /// <summary>Starts the script of a tutorial battle. Icons can't be pointed at while it runs.</summary>
    static void CheckBattleTutorials(float announced)
    {
        var script = FirstBattles.Begin() switch
        {
            GlobalVar.CONST_TUTORIAL_TROOPSID_01 => "TPhase_Warlord",
            GlobalVar.CONST_TUTORIAL_TROOPSID_02 => "TPhase_Warlord2",
            _ => null,
        };
        if (script is null)
            return;
        Manager.ForceOffDetectMouseOnBattle = true;
        KXTimer.ReserveFunctions((announced + 1.5) * Manager.BattleAccParameter, "CallESS", ("ESSName", script));
        if (CSSceneController.Instance.IsFirstGame && GUI.FindControl<PnxToggle>(UIPathInfo.GetGUIPath("GUI/CompulsoryGUI/BattleUI/WIN_TBattleTurnInfo"), "WIN_TGL_Entrust") is { } entrust)
            entrust.Enabled = false;
    }
}
