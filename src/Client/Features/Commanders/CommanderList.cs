using Larkon.Client;
using static Larkon.Client.CommanderSortingType;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The list of the player's commanders: who is in it, the order, and the content of the rows.</summary>
sealed class CommanderList : WindowCode<CommanderList>
{
    public const int FlagDistance = 8;

    static readonly (CommanderFilterType Filter, long Text)[] Filters =
    [
        (CommanderFilterType.CST_All, 3900545), (CommanderFilterType.CST_Resolution, 3900944), (CommanderFilterType.CST_NoResolution, 3900945),
        (CommanderFilterType.CST_Disposition, 3900946), (CommanderFilterType.CST_EquipItem, 3900947), (CommanderFilterType.CST_Mixable, 3900948),
    ];

    /// <summary>Whether commanders with the most stars come first; otherwise those with the highest level.</summary>
    bool m_IsCommanderSortingTypeLevel = true;

    /// <summary>Whether a commander has come, gone or changed since the list was filled.</summary>
    public bool IsNeedUpdateCommanderList { get; set; }

    /// <summary>Fills the list again, and keeps the selection.</summary>
    public void UpdateCommanderList()
    {
        IsNeedUpdateCommanderList = false;
        if (TroopsWindow.People is not { } table)
            return;
        var chosen = table.SelectedKey;
        var view = table.ScrollPosition;
        Rows_5554_TXT_General(table);
        table.ScrollPosition = view;
        table.ChooseOnly(Math.Max(0, table.GetIndexByKeyValue(chosen)), raiseEvent: false);
        TroopsWindow.UpdateContents_5554_WIN_Troops(TroopsWindow.Window);
    }

    /// <summary>Selects a commander whom the player has clicked beside the list. If a filter hides him, it is removed.</summary>
    public void Choose(long commander)
    {
        if (TroopsWindow.People is not { } list || list.SelectedKey == commander)
            return;
        if (list.GetIndexByKeyValue(commander) < 0)
        {
            foreach (var filter in list.ParentWindow?.GetControlByType<PnxDropDownList>("5554_DDL_GeneralFilterList")?.Items ?? [])
                filter.Selected = filter.Key == (long)CommanderFilterType.CST_All;
            Rows_5554_TXT_General(list);
        }
        list.Set_VerticalScrollPosByKeyValue(commander);
        list.SelectByKeyValue(commander);
    }

    void Enabled_5554_WIN_Troops() => UpdateCommanderList();

    [OnRecordChanged(_FIN_CMD_ID)]
    void UpdateCommanderUI() => IsNeedUpdateCommanderList = true;

    void Rows_5554_TXT_General(PnxTextureTable table)
    {
        var filter = (CommanderFilterType)Math.Max(0, table.ParentWindow?.GetSelectedDownListValue("5554_DDL_GeneralFilterList") ?? 0);
        table.Fill(Player.MyNation?.GetCommanderIDList(m_IsCommanderSortingTypeLevel ? CST_GradeLevel : CST_LevelGrade, filter) ?? [], _FIN_CMD_ID);
        if (table.ParentWindow?.GetControlByType<PnxLabel>("5554_LBL_General") is { } count)
            Gui.UpdateContentsControl(count, 0, 0);
    }

    /// <summary>Puts the flag directly after the name.</summary>
    static void Shown_5554_TXT_General(PnxTextureTable table, long commander, int index)
    {
        if (table.GetSlot(index) is { } row)
            PutBehind(row, "5554_LBL_GeneralName", "5554_PIC_GeneralCountryFlag");
    }

    public static void PutBehind(PnxContainerControl container, string label, string control)
    {
        if (container.GetControlByType<PnxLabel>(label) is { Style: var style } name && container.GetControl(control) is { } next)
            next.ForceSetXPosition(name.Rect.X + Math.Min(name.Rect.Width, TextLayout.WidthOf(name.Text, style.FontSize, style.Bold)) + FlagDistance);
    }

    /// <summary>Shows details of a commander. The first tab doesn't need it, because it shows those of the selected one.</summary>
    static void Over_5554_TXT_General(PnxTextureTable list, long commander)
    {
        if (TroopsWindow.Tab != TroopsWindow.GeneralTab)
            CommanderTooltips.OpenEIDCmdInfo(list, commander);
    }

    static void Touched_5554_TXT_General(long commander)
    {
        ChatInput.LinkChat_Commander(commander);
        // During the lesson about merging, one click is enough, as the highlighting shows.
        if (FirstUseLessons.Instance.IsTutorialCmdMixUI)
            Merging.Instance.PutOnFreeCard(commander);
    }

    static void Clicked_5554_TXT_General(PnxTextureTable table) => TroopsWindow.UpdateContents_5554_WIN_Troops(table.ParentWindow);

    /// <summary>Inserts the commander's name into the text that the player is typing. Only phones have this button.</summary>
    static void ButtonClicked_5554_BTN_Link()
    {
        if (TroopsWindow.GetSelectedCommanderInCommanderListT() is not (> 0 and var commander))
            return;
        ChatOutput.Instance.SetActive_5101_WIN_ChatingOutput(true);
        ChatInput.SetActive_5100_WIN_ChatingInput(true);
        ChatInput.LinkChat_Commander(commander);
    }

    /// <summary>Updates the window, because dragging a commander also selects him.</summary>
    static void Lifted_5554_TXT_General(PnxTextureTable table) => TroopsWindow.UpdateContents_5554_WIN_Troops(table.ParentWindow);

    static void Unselected_5554_TXT_General() => ResetWindow.Delete_5589_WIN_ResetMos();

    public static void Update_5554_DDL_GeneralFilterList(PnxWindow window)
    {
        if (window.GetControlByType<PnxDropDownList>("5554_DDL_GeneralFilterList") is not { } list)
            return;
        var chosen = Math.Max(0, list.GetSelectedKeyLong());
        list.Clear();
        foreach (var (filter, text) in Filters)
            list.AddItem((long)filter, Text(text) ?? "").Selected = (long)filter == chosen;
    }

    void Changed_5554_DDL_GeneralFilterList() => UpdateCommanderList();

    void Changed_5554_TGL_GeneralList(PnxToggle toggle)
    {
        m_IsCommanderSortingTypeLevel = !m_IsCommanderSortingTypeLevel;
        Gui.UpdateContentsControl(toggle, 0, 0);
        UpdateCommanderList();
    }

    string? Onxxx_5554_TGL_GeneralList() => Text(m_IsCommanderSortingTypeLevel ? 3900667 : 3900564);

    static string Onxxx_5554_LBL_General() =>
        $"{Text(3900560)} ({Player.MyNation?.CommanderCount ?? 0}/{Player.Amount(_FIN_PC_MAX_CMDSLOT)})";

    /// <summary>The frame of a portrait. It shows the grade, or that the commander is on a card for merging.</summary>
    [Serves("5201_BOX_Deco", "5554_BOX_DispositionDeco", "5554_BOX_TrainingDeco")]
    static ControlContent Onxxx_5554_BOX_GeneralDeco(long commander) => ControlContent.Picture(
        Player.IsAlreadyAddedOnMix(commander)
            ? "CompulsoryImg/UI/photo_Box_Red_01"
            : CommanderPictures.RimOf(Player.GetCommander(commander)?.Grade ?? 0));

    [Serves("5606_BOX_InRim")]
    static ControlContent Onxxx_5554_BOX_SupportorDeco(long commander) =>
        ControlContent.Picture(commander > 0 ? CommanderPictures.RimOf(Player.GetCommander(commander)?.Grade ?? 0) : ControlContent.NoPicture);

    static ControlContent Onxxx_5554_PIC_GeneralLeader(long commander) => ControlContent.ShownIf(commander == Player.LeaderCommander);

    static string Onxxx_5554_LBL_GeneralDisPos(PnxLabel label, long commander)
    {
        Player.GetDisposInCMD(commander, out var first, out var total);
        label.Style.Normal.TextColor = total > 0 ? CSColors.GreenColor : CSColors.SandyBrownColor;
        return total switch
        {
            0 => Text(Player.IsTraingingCMD(commander) ? 5554923 : 5554929) ?? "",
            1 => FormationWindow.ShortNameOf(first),
            _ => $"{FormationWindow.ShortNameOf(first)}  {Text(3900439)} {total - 1}",
        };
    }
}
