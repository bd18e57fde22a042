/*
 * Runs the cellar window, from the server's message that opens it to the start of a battle. A
 * refresh passes its result along: the wins or the last battle choose a cellar, the selected
 * cellar fills the table of floors, and the selected floor fills the groups with enemies, price
 * and bonus. Three kinds of number are in use: a cellar, a floor counted from 0 through the
 * cellars, and a position, which is the floor's row in "TroopsPosition". CellarRules converts
 * between them. The wins are read anew from the guild member's record, while LastGDunFloor is
 * remembered here to restore the selection after a battle.
 */
using Larkon.Client;
using static Larkon.Client.SortingDataType;
using static Larkon.Shared.ENUMLIST;
using static Larkon.Shared.GUILD_AGITBLDG;
using static Larkon.Shared.PacketCommandID;

namespace ZPGUIManager;

/// <summary>
/// The ten cellars below the guild house: the floors that the player can enter, their enemies, and the bonus from members who have been deeper. The window's
/// key is the number of floors that the player has won.
/// </summary>
sealed class CellarWindow : WindowCode<CellarWindow>
{
    const string FloorTable = "5510_TXT_GDunFloorList";
    /// <summary>
    /// The names of the cellars have consecutive text ids, so cellar 3 has text 3900793.
    /// </summary>
    const long FirstCellarName = 3900790;
    const long Repeat = 1856;
    const long StopRepeating = 5510903;
    const long NobodyDeeper = 5510904;

    /// <summary>The colour of the cellar where the player is now.</summary>
    static readonly Color Here = new(0, 255, 0);

    /// <summary>The floor that the player has attacked last, as a row id of "TroopsPosition"; 0 for none.</summary>
    long LastGDunFloor { get; set; }

    public static string Path => GUIPath("GUI/UIGuildAgit/5510_WIN_GuildDungeon");

    /// <summary>
    /// The level is also the number of cellars that the guild has opened: at level 3, cellars 0, 1
    /// and 2 can be entered.
    /// </summary>
    static long CellarLevel => HouseBuildings.LevelOf(GUILDAGIT_DUNGEON_BLDG);

    /// <summary>The number of floors that the player has won.</summary>
    static long Won => Math.Max(0, Guilds.FindGuildMemberByAID(Player.AID)?.GetVarValue(_FIN_GMEM_AGITDUN_MAX_FLOOR) ?? 0);

    /// <summary>Called when the server has sent which floors the player can still attack today.</summary>
    [OnCommand(PCCOMMAND_GC_REFRESH_AGITDUN_PAR0)]
    static void Open_5510_WIN_GuildDungeon()
    {
        // A new window needs a current tab first, and changing to it also fills the window. A
        // window that is already open keeps its tab and is only filled again.
        if (FindOpen(Path) is null && ShowAnswer(Path) is { } window)
            Changed_5510_GRP_TAB(CurrentTab(window, "5510_GRP_TAB")!);
        else
            Update_5510_WIN_GuildDungeon();
    }

    /// <summary>Opens a tab. The ranking of all guilds is requested each time.</summary>
    static void Changed_5510_GRP_TAB(PnxToggle tab)
    {
        if (tab.ParentWindow is not { } window)
            return;
        var isOfAll = tab.Name == "5510_TAB_03";
        if (isOfAll)
            CellarRanking.RequestGuildDungeonRankList();
        ShowPage(window, tab);
        CellarRanking.ShowOwnPlace(window, isOfAll);
        Update_5510_WIN_GuildDungeon();
    }

    [OnCommand(PCCOMMAND_GC_SENDCOMPLETE_AGITDUNRANK), OnBinary(PCCOMMAND_GC_RANK_AGITDUN_LIST, Order = 1)]
    [OnVarChanged(_FIN_TROOPS_POS_TODAY_LEFT)]
    static void Update_5510_WIN_GuildDungeon()
    {
        // Messages from the server can arrive while the window is closed; there is nothing to fill
        // then.
        if (FindGUIWindow(Path) is not { } window)
            return;
        // This must come before the next line: it fills the tables and so settles which floor is
        // selected, and the enemies are then shown for that floor.
        UpdateContents(window, 0, Won);
        Update_5510_GRP_GDunTroops(window, window.GetSelectedKeyValueInTable(FloorTable));
    }

    static string Onxxx_5510_LBL_GDungeonLevel() => $"Lv {CellarLevel}";

    static void Onxxx_5510_GAU_ExpGauge(PnxGauge gauge) => BuildingPanels.Onxxx_5511_GAU_Exp(gauge, (long)GUILDAGIT_DUNGEON_BLDG);

    static string Onxxx_5510_LBL_ForceSoul() => BuildingPanels.Onxxx_5511_LBL_ForceSoul((long)GUILDAGIT_DUNGEON_BLDG);

    /// <summary>Lists the cellars. They are numbered from top to bottom, first in the left column, then in the right one.</summary>
    void Rows_5510_TXT_GDungeonList(PnxTextureTable table, long won)
    {
        // After a battle, the cellar of that battle stays selected; otherwise it is the one that
        // the wins have reached. Min keeps the choice on the last cellar when the wins point
        // beyond it.
        var chosen = Math.Min(CellarRules.Cellars - 1, CellarRules.CellarOf(LastGDunFloor > 0 ? CellarRules.FloorAt(LastGDunFloor) : won));
        table.InitDataWithoutDelete();
        for (var cell = 0; cell < CellarRules.Cellars; cell++)
        {
            // The table fills row by row, but the numbers run down the columns. With ten cellars,
            // cells 0, 1, 2 and 3 get cellars 0, 5, 1 and 6.
            var cellar = cell / 2 + cell % 2 * CellarRules.Cellars / 2;
            table.AddData(cell, null, cellar, cellar == chosen ? SDT_Selected : SDT_Normal);
        }
        table.ReMakeTable();
    }

    void Clicked_5510_TXT_GDungeonList(PnxTextureTable table)
    {
        table.ReMakeTable();
        if (table.ParentWindow is not { } window || window.GetControlByType<PnxTextureTable>(FloorTable) is not { } floors)
            return;
        // The floors have to be listed again before their selected key is read, or the enemies
        // would be those of a floor in the previous cellar.
        Rows_5510_TXT_GDunFloorList(floors);
        Update_5510_GRP_GDunTroops(window, floors.SelectedKey);
    }

    static ControlContent Onxxx_5510_BOX_InGDungeonBack(PnxBox box, long cellar)
    {
        // The states of the style serve as a store of pictures: OnNormal holds the one for a
        // cellar that has been reached, Focused the one for the others.
        box.Style.Normal.Background = (IsReached(cellar) ? box.Style.OnNormal : box.Style.Focused).Background;
        return ControlContent.ShownIf(!IsReached(cellar));
    }

    static void Onxxx_5510_BOX_InGDungeonSelect(PnxBox box) => Mark(box);

    static string? Onxxx_5510_LBL_InGDungeonName(PnxLabel label, long cellar)
    {
        // The order of the cases matters, as red must win over green. With building level 5 and
        // wins reaching cellar 2, cellars 0 and 1 are orange, 2 is green, 3 and 4 are red. With
        // level 3 and wins reaching cellar 3, the last built cellar, 2, is green and 3 is red.
        var here = CellarRules.CellarOf(Won);
        label.Style.Normal.TextColor = cellar >= CellarLevel || cellar > here ? CSColors.BrightRedColor
            : cellar == here || cellar == CellarLevel - 1 ? Here
            : CSColors.OrangeColor;
        return Text(FirstCellarName + cellar);
    }

    /// <summary>Shows the floors of the selected cellar. Selects the next one to win, or the one after the last battle.</summary>
    void Rows_5510_TXT_GDunFloorList(PnxTextureTable table)
    {
        var cellar = table.ParentWindow!.GetSelectedKeyValueInTable("5510_TXT_GDungeonList");
        var first = cellar * CellarRules.FloorsOfCellar;
        // Without a last battle this number has no meaning, so the choice below checks
        // LastGDunFloor before it uses it.
        var next = CellarRules.FloorAt(LastGDunFloor) + 1;
        // In the cellar that the wins have reached, Won is itself the next floor, as floors count
        // from 0. In another cellar it is the floor after the last battle, if that still lies in
        // this cellar, else the first. After a battle on a cellar's last floor, the next one
        // belongs to the following cellar, so the first is chosen here.
        var chosen = CellarRules.PositionOf(
            cellar == CellarRules.CellarOf(Won) ? Won : LastGDunFloor > 0 && CellarRules.CellarOf(next) == cellar ? next : first);
        table.InitDataWithoutDelete();
        for (var floor = 0; floor < CellarRules.FloorsOfCellar; floor++)
        {
            // The key of a cell is the position, which the handlers of the cells and the click
            // receive. The cell's own index only gives the number that is displayed.
            var position = CellarRules.PositionOf(first + floor);
            table.AddData(floor, null, position, position == chosen ? SDT_Selected : SDT_Normal);
        }
        table.ReMakeTable();
    }

    static void Clicked_5510_TXT_GDunFloorList(PnxTextureTable table, long position)
    {
        table.ReMakeTable();
        Update_5510_GRP_GDunTroops(table.ParentWindow!, position);
    }

    static void Onxxx_5510_BOX_InGDunFloorSelect(PnxBox box) => Mark(box);

    /// <summary>
    /// Won floors show a picture by type, this one for a boss and the next for lower types. Floors
    /// not yet won show neither.
    /// </summary>
    static ControlContent Onxxx_5510_BOX_InGDunFloorBoss(long position) =>
        ControlContent.ShownIf(IsWon(position) && Cell("TPOS_TYPE", position) == FrontRules.Boss);

    static ControlContent Onxxx_5510_BOX_InGDunFloorNormal(long position) =>
        ControlContent.ShownIf(IsWon(position) && Cell("TPOS_TYPE", position) < FrontRules.Boss);

    static ControlContent Onxxx_5510_BOX_InGDunFloorLock(long position) => ControlContent.ShownIf(!IsOpen(position));

    static ControlContent Onxxx_5510_BOX_InGDunFloorStay(PnxBox box, long position)
    {
        // Three states result: a closed floor is shown with the Focused picture, the next floor to
        // win with the OnNormal one, and a floor already won is hidden here.
        var isNext = IsOpen(position) && !IsWon(position);
        box.Style.Normal.Background = (isNext ? box.Style.OnNormal : box.Style.Focused).Background;
        return ControlContent.ShownIf(!IsOpen(position) || isNext);
    }

    /// <summary>
    /// Cells count from 0, so the first floor of each cellar is labelled 1. A closed floor has no
    /// number.
    /// </summary>
    static string Onxxx_5510_LBL_InGDunFloor(long position, int cell) => IsOpen(position) ? $"{cell + 1}" : "";

    /// <summary>Shows the enemies on a floor, or why it is closed, and the price and the bonus.</summary>
    static void Update_5510_GRP_GDunTroops(PnxWindow window, long position)
    {
        var isOpen = IsOpen(position);
        window.SetHidableControl<PnxGroup>("5510_GRP_GDunTroops", isOpen);
        window.SetHidableControl<PnxGroup>("5510_GRP_GDunNonTroops", !isOpen);
        // Only the group that is visible gets new contents. The battle button later takes its
        // position from the key of the troops group, so that group must be updated with the
        // selected floor.
        UpdateContentsGroup(window, isOpen ? "5510_GRP_GDunTroops" : "5510_GRP_GDunNonTroops", Won, position);
        UpdateContentsGroup(window, "5510_GRP_CurInfo", 0, position);
        // The two labels are placed after their texts have been set above, because the texts
        // change with the player's stock and the floor's price.
        if (window.GetControl("5510_LBL_CurMySpirit") is { } own && window.GetControl("5510_LBL_CurReqSpirit") is { } needed)
            WindowLook.LayInLine([own, needed], own.InitRect.X, 6);
        // The call returns the blessing and, through until, the floor count up to which it holds.
        // Both become keys of the group, so its handlers need not ask again.
        var blessing = Guilds.GetGuildDungeonBuffID(CellarRules.FloorAt(position), out var until);
        UpdateContentsGroup(window, "5510_GRP_GDunInfo", until, blessing);
        window.SetEnableControl<PnxButton>("5510_BTN_Battle", isOpen && NextFight.FightsLeft(position) >= Cell("TPOS_MAX_BATTLE", position));
    }

    static ControlContent Onxxx_5510_PIC_Cmd(long position) => CommanderPictures.Portrait("CMD_PORTRAIT_FR", Cell("TPOS_GENERAL_CMD", position));

    static string Onxxx_5510_LBL_CmdLv(long position) => $"Lv {Cell("TPOS_LV", position)}";

    static void Rows_5510_TST_MOS(PnxTextureTable table, long position) => SoldierGrid.Fill(table, position);

    static string Onxxx_5510_LBL_LeftCount(long position) => $"{Text(3900647)}: {NextFight.FightsLeft(position)}/{Cell("TPOS_MAX_BATTLE", position)}";

    /// <summary>What the player has to win, or the guild to build, before a floor opens.</summary>
    static string Onxxx_5510_LBL_NonDesc_02(long won, long position)
    {
        // Names the nearest obstacle only. If the floor lies in a later cellar, the present cellar
        // has to be finished first. If the wins have reached a cellar that isn't built, the
        // building must rise: at level 3 with wins reaching cellar 3, the text asks for Lv 4.
        // Otherwise the next floor must be won.
        var here = CellarRules.CellarOf(won);
        // Rows of "GaBldgList" are numbered one higher than the values of the enum.
        var building = Data.GetKoreanName("GaBldgList", "GA_BLD_BASE_NAME", (long)GUILDAGIT_DUNGEON_BLDG + 1);
        var first = here < CellarRules.CellarOf(CellarRules.FloorAt(position)) ? $"{Text(FirstCellarName + here)} {Text(3900811)}"
            : here >= CellarLevel ? $"{building} Lv {CellarLevel + 1} {Text(3900811)}"
            : $"{NameOf(CellarRules.PositionOf(won))} {Text(3900199)?.ToLowerInvariant()}";
        return $"({Text(3900808)}{first})";
    }

    static string? Onxxx_5510_LBL_CurFloor(long position) => NameOf(position);

    static string Onxxx_5510_LBL_CurMySpirit() => Text(3900809) + CSUtils.GetString_Currency(Player.CountOf(CellarRules.Morale));

    static string Onxxx_5510_LBL_CurReqSpirit(long position) =>
        $"({Text(3900810)}{CSUtils.GetString_Currency(Cell("TPOS_REQ_GUILDSPRIIT", position))})";

    /// <summary>
    /// The picture takes two lookups: the blessing's row in "GWar" gives a buff, and the buff's row
    /// in "PBuff" gives the icon. Below 1 there is no blessing to look up.
    /// </summary>
    static ControlContent Onxxx_5510_PIC_GainBuff(long blessing) => blessing < 1 ? ControlContent.Picture(ControlContent.NoPicture)
        : ControlContent.Picture(Data.GetStringData("PBuff", "PBUFF_ICON", Data.GetCSVIntData("GWar", "GWAR_OBJ_USEBUF", blessing)));

    static string? Onxxx_5510_LBL_GainBuffDesc_01(long blessing) => blessing switch
    {
        GlobalVar.CONST_GDUNGEON_BUFFID_01 => Text(3900800),
        GlobalVar.CONST_GDUNGEON_BUFFID_02 => Text(3900801),
        GlobalVar.CONST_GDUNGEON_BUFFID_03 => Text(3900802),
        _ => Text(NobodyDeeper),
    };

    /// <summary>
    /// The number is a count of floors, so the last floor with the bonus is one lower: 8 leads to
    /// floor 7 counted from 0.
    /// </summary>
    static string Onxxx_5510_LBL_GainBuffDesc_02(long until, long blessing) =>
        until < 1 || blessing < 1 ? "" : Text(3900805) + NameOf(CellarRules.PositionOf(until - 1)) + Text(3900806);

    void ButtonClicked_5510_BTN_Battle(PnxButton button)
    {
        if (button.ParentWindow?.GetControl("5510_GRP_GDunTroops") is not { VarKeyValue: var position })
            return;
        // The key of the group may not be a floor; then the player gets a message and no battle
        // starts.
        if (!CellarRules.IsFloor(position))
        {
            MsgSystem.OnMsg("GASYS_LEGACY_NOTOPEN");
            return;
        }
        // Set before leaving for the battle, because both tables read it when they are next filled
        // to select this cellar and the floor that follows.
        LastGDunFloor = position;
        CSBattleObjectMgr.GoToWarOnScenario(CellarRules.Nation, position);
    }

    static string? Onxxx_5510_BTN_AutoBattle() => Text(RepeatedDescent.IsOn ? StopRepeating : Repeat);

    /// <summary>Switches the automatic descent on or off. It needs a patron's pass.</summary>
    static void ButtonClicked_5510_BTN_AutoBattle(PnxButton button)
    {
        if (!Player.IsHavingVIPbuf)
        {
            MsgSystem.OnMsg("NSYS_RAID_CON_BATTLE_ERROR");
            return;
        }
        if (RepeatedDescent.IsOn)
            RepeatedDescent.End();
        else
            RepeatedDescent.Begin();
        // The label depends on RepeatedDescent.IsOn, so the button is refreshed after the switch,
        // not before.
        Gui.UpdateContentsControl(button, 0, 0);
    }

    static void Over_5510_BOX_GDungeonQ(PnxBox question) => Gui.AddTooltip(question, GUIPath("GUI/ToolTips/5391_TLT_GDunInfo"), 0, 0);

    /// <summary>
    /// Both conditions are needed: the guild must have built the cellar, and the player must have
    /// won the floors above it.
    /// </summary>
    static bool IsReached(long cellar) => cellar < CellarLevel && CellarRules.CellarOf(Won) >= cellar;

    public static bool IsOpen(long position) => CellarRules.IsOpen(CellarRules.FloorAt(position), Won, CellarLevel);

    /// <summary>
    /// With 8 wins, floors 0 to 7 are won and floor 8 is the next.
    /// </summary>
    static bool IsWon(long position) => CellarRules.FloorAt(position) < Won;

    static long Cell(string column, long position) => Data.GetCSVIntData("TroopsPosition", column, position);

    public static string? NameOf(long position) => Data.GetKoreanName("TroopsPosition", "TPOS_STRING", position);

    /// <summary>Shows a frame around the selected cell.</summary>
    static void Mark(PnxBox frame)
    {
        // A frame counts as selected only if its direct parent is a slot with the selected state,
        // so the frame must stay a direct child of the slot.
        var isChosen = frame.Parent is PnxSlot { Data.Stype: SDT_Selected };
        frame.Style.Normal.Background = (isChosen ? frame.Style.Active : frame.Style.Focused).Background;
    }
}
