/*
 * Builds the scene before a guild war match from the records in GuildWarCourse.m_GWarStateList,
 * which must be filled first. GuildWarCourse drives the steps: the centre window with up to four
 * banners, then the two banners of the player's own match, then the removal of everything when the
 * round begins. A banner's number is its index in Presented or Meeting and also in the record
 * list, so the order of the records decides who stands where. The number is both the end of the
 * window's path and the key from which the 5166 and 5167 handlers find their record.
 */
using System.Numerics;
using Larkon.Client;
using static Larkon.Client.KXDirection;
using static Larkon.Shared.GWAR_STATE;

namespace ZPGUIManager;

/// <summary>Presents the guilds of a match: a banner for each, which comes in from its side, and between them what the match is about (5165 to 5167).</summary>
sealed class GuildWarBanners : WindowCode<GuildWarBanners>
{
    /// <summary>The places of the guilds in both matches of a league.</summary>
    static readonly KXDirection[] Presented = [LEFT | TOP, RIGHT | TOP, LEFT | BOTTOM, RIGHT | BOTTOM];

    /// <summary>The places of the guilds in the player's own match.</summary>
    static readonly KXDirection[] Meeting = [LEFT | MIDDLE, RIGHT | MIDDLE];

    /// <summary>Whether guilds are being presented, from the first banner until the countdown has ended.</summary>
    public static bool IsPresenting => IsOpened(Path);

    /// <summary>
    /// False during a battle, when the state is TBattle, so a fighting player gets neither the
    /// centre window nor banners.
    /// </summary>
    public static bool IsOnField => Player.PlayerSpecialState == SPECIALSTATE.Dungeon;

    static string Path => GUIPath("GUI/HUDGWar/5165_WIN_CenterGWarStart");

    public static void AddCenterGWarStart(GWAR_STATE gWarState)
    {
        if (!IsOnField || AddGUIObject(Path, 0, (long)gWarState) is not { } window)
            return;
        // The main window of the war is hidden only once the centre window is there;
        // DeleteCenterGWarStart shows it again.
        Gui.SetWindowVisible(GuildWarHud.MainPath, false);
        // A window that already has its dark layer gets no second one: two layers of half black
        // would leave a quarter of the light instead of half.
        if (window.Owner.FirstBelow<PictureQuad>() is null)
            DarkenField(window.Owner);
    }

    /// <summary>Darkens the field behind the banners and signs while the window is open.</summary>
    static void DarkenField(SceneObject window)
    {
        // MakeVersus puts the signs at -10, so this value has to keep the layer just behind them.
        const float behindSigns = -9;
        var dusk = new SceneObject("Dusk", window).Add<PictureQuad>();
        (dusk.Texture, dusk.Color, dusk.Size) = (Texture.White, Color.Black.WithAlpha(0.5f), CSCameraManager.WorldUnit * new Vector2(4000, 2500));
        dusk.Owner.WorldPosition = new Vector3(0, 0, behindSigns);
    }

    public static void DeleteCenterGWarStart()
    {
        DeleteGUIObject(Path);
        Gui.SetWindowVisible(GuildWarHud.MainPath, true);
    }

    public static void AddStartGWarStateShowVS() => ForEach(Presented, OpenGwarStart);

    public static void DeleteStartGWarStateShowVS() => ForEach(Presented, DeleteGWarStart);

    /// <summary>
    /// Call this only after DeleteStartGWarStateShowVS. LEFT | TOP and LEFT | MIDDLE both have
    /// number 0 and lead to the same path, so the old banners would clash with the new ones, and
    /// deleting them later would remove the new ones.
    /// </summary>
    public static void AddStartGWarStateShowCountDown() => ForEach(Meeting, OpenGwarStart);

    public static void DeleteStartGWarStateShowCountDown()
    {
        ForEach(Meeting, DeleteGWarStart);
        GuildWarHud.ShowWarTime();
    }

    /// <summary>
    /// Passes each place with its index; in Presented, LEFT | BOTTOM is number 2 and so belongs to
    /// the third record.
    /// </summary>
    static void ForEach(KXDirection[] places, Action<int, KXDirection> act)
    {
        foreach (var (number, place) in places.Index())
            act(number, place);
    }

    static void OpenGwarStart(int number, KXDirection type)
    {
        // Places without a record stay empty: with two records, only the upper pair of Presented
        // appears.
        if (!IsOnField || number >= GuildWarCourse.Instance.m_GWarStateList.Count || BuildGUI(ClothPath(type)) is not { } built)
            return;
        // The number keeps apart banners built from the same layout, such as the left ones 0 and
        // 2.
        var window = AddGUIObject(ClothPath(type) + number, built, 0, number);
        // Only left banners make a sign, which gives one for each pair. The action destroys it
        // together with the banner. If the window or its action is missing, the arguments aren't
        // evaluated either, so no sign is left without an owner.
        window?.Owner.Get<ActionBattleStartGWar>()?.Move(
            type, type.HasFlag(LEFT) ? MakeVersus(ActionBattleStartGWar.GetContainTypeReq_Vertical(type)) : null);
    }

    static void DeleteGWarStart(int number, KXDirection type) => DeleteGUIObject(ClothPath(type) + number);

    /// <summary>
    /// Half of what the sign leaves free of the screen's width is its left edge: a width of 1000
    /// would give 405. The heights follow the rows that ActionBattleStartGWar.Move uses for the
    /// banners.
    /// </summary>
    static CS3DImage MakeVersus(KXDirection row)
    {
        const int width = 190;
        var sign = ResourceMgr.AllocImage(
            null, "Img/CompulsoryImg/UI/Battle_Start_Vs_text", (MainScreenController.DefaultXResolution - width) / 2,
            row switch { TOP => 162, MIDDLE => 300, _ => 485 }, -10);
        // The same size as the start of the tween, which waits 0.1 before it begins; otherwise the
        // sign would show at full size and then shrink suddenly.
        sign.Owner.LocalScale = new(0.4f);
        var isChina = GlobalConfig.Instance.ServerType == ServerType.CHINA;
        if (isChina)
            sign.Owner.MoveTo(sign.Owner.LocalPosition with { X = 0 }, 0.1);
        sign.Owner.Tween(0.4f, isChina ? 0.8f : 1, 1, size => sign.Owner.LocalScale = new(size), "easeOutExpo", delay: 0.1);
        return sign;
    }

    static string Onxxx_5165_LBL_Title()
    {
        // The first record speaks for all; with an empty list the league is 0.
        var league = GuildWarCourse.Instance.m_GWarStateList is [var first, ..] ? first.leagueNo : 0;
        return $"{GuildManager.GetStrGWarLeagueByLeagueNum(league)}{Text(3900590)?.ToLowerInvariant()}";
    }

    /// <summary>
    /// The second countdown names the places at stake, 1 and 2 if the first record has pairFlag,
    /// otherwise 3 and 4, also when the list is empty.
    /// </summary>
    static string Onxxx_5165_LBL_Desc(long state) => (GWAR_STATE)state switch
    {
        GWAR_STATE_SHOW_VS1 or GWAR_STATE_SHOW_COUNTDOWN1 => $"1{Text(3900591)}",
        GWAR_STATE_SHOW_VS2 => $"2{Text(3900591)}",
        GWAR_STATE_SHOW_COUNTDOWN2 => StringManager.Instance.MakeString(
            Text(3900592), GuildWarCourse.Instance.m_GWarStateList is [{ pairFlag: true }, ..] ? [1, 2] : [3, 4]) ?? "",
        _ => "",
    };

    /// <summary>
    /// Null for a number outside the list. The handlers below treat that like an ID of 0 and show
    /// their substitute.
    /// </summary>
    static GWarStateRecord? InMatch(long number) => GuildWarCourse.Instance.m_GWarStateList.ElementAtOrDefault((int)number);

    [Serves("5167_PIC_Cmd")]
    static ControlContent Onxxx_5166_PIC_Cmd(long number) =>
        InMatch(number) is { originCmdID: > 0 and var leader } ? CommanderPictures.CutOut(leader) : ControlContent.Picture("CompulsoryImg/UI/Compete_Die");

    [Serves("5167_LBL_Name")]
    static ControlContent Onxxx_5166_LBL_Name(long number) =>
        InMatch(number) is { guildID: > 0 and var guild } ? GuildValues.Onxxx_GuildID_LBL_GuildName(guild) : "";

    [Serves("5167_PIC_CountryFlag")]
    static ControlContent Onxxx_5166_PIC_CountryFlag(long number) =>
        InMatch(number) is { countryID: > 0 and var country } ? PlayerValues.CountryFlag(country) : ControlContent.Nothing;

    [Serves("5167_LBL_CountryFlag")]
    static string? Onxxx_5166_LBL_CountryFlag(long number) =>
        InMatch(number) is { countryID: > 0 and var country } ? PlayerValues.CountryName(country) : "";

    [Serves("5167_LBL_Default")]
    static ControlContent Onxxx_5166_LBL_Default(long number) => InMatch(number) is { defaultMark: true } ? Text(3900593) : ControlContent.Nothing;

    static ControlContent Onxxx_5166_PIC_Cloth(long number) => Cloth("left", number);

    /// <summary>
    /// The cloth needs a handler for each side, because the side is part of the picture's name; the
    /// other 5167 controls share those of 5166.
    /// </summary>
    static ControlContent Onxxx_5167_PIC_Cloth(long number) => Cloth("right", number);

    /// <summary>The banner in the colour of the country.</summary>
    static ControlContent Cloth(string side, long number)
    {
        // Without a country the banner takes the shared colour, so there is a picture name in
        // every case.
        var colour = InMatch(number) is { countryID: > 0 and var country } ? PlayerValues.CountryRow(country) : GlobalVar.CONST_COUNTRY_Share;
        return ControlContent.Picture($"cards/match-{side}-{colour}");
    }

    /// <summary>
    /// Ignores the row, so banners on the same side differ only by the number that the callers
    /// append.
    /// </summary>
    static string ClothPath(KXDirection type) =>
        GUIPath("GUI/HUDGWar/" + (type.HasFlag(LEFT) ? "5166_WIN_LeftGWarStart" : "5167_WIN_RightGWarStart"));
}
