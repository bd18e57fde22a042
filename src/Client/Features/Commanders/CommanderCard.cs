using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>The card of a commander (5571), with his portrait and his stars.</summary>
sealed class CommanderCard : WindowCode<CommanderCard>
{
    static string Path => GUIPath("GUI/CompulsoryGUI/TooltipUI/5571_TLT_CmdDetailInfo");

    [Serves("5374_BOX_DetailQuestion")]
    static void Over_5554_BOX_DetailQuestion(PnxBox sign, long commander)
    {
        if (commander > 0)
            Gui.AddTooltip(sign, Path, _FIN_CMD_ID, commander);
    }

    /// <summary>Opens the card as a window that stays, or closes it.</summary>
    public static void OpenCmdDetailInfo(long commander)
    {
        if (!DeleteGUIObject(GUIManager.PathToStay(Path)))
            Gui.OpenToStay(Path, beside: null, _FIN_CMD_ID, commander);
    }

    static ControlContent Onxxx_5571_PIC_Cmd(long commander) => CommanderPictures.CutOut(Player.GetOriginCMDID(commander));

    [Serves("5571_LBL_GradeAura")]
    static void Onxxx_5571_LBL_GradeBg(PnxLabel light, long commander)
    {
        if (commander > 0)
            light.Style.Normal.Background = ImgFactory.LoadImage(CommanderStars.Light(light.Name["5571_LBL_Grade".Length..],
                Player.GetCommander(commander)?.Grade ?? 0));
    }

    [Serves("5571_BOX_Grade_2..10")]
    static ControlContent Onxxx_5571_BOX_Grade_1(PnxBox star, long commander) => ControlContent.Picture(
        Player.GetCommander(commander) is { } found && CommanderStars.IsLit(int.Parse(star.Name["5571_BOX_Grade_".Length..]), found.Grade)
            ? CommanderStars.Picture(found.Grade, found.GetVarValue(_FIN_CMD_TYPE))
            : ControlContent.NoPicture);

    static string? Onxxx_5571_LBL_Explain(long commander) => CommanderSigns.Tip_5554_LBL_DetailInGrade(commander);

    /// <summary>Shows a tooltip about a commander from the tables, with the way in which his troops fight.</summary>
    static void Over_5516_BOX_Question2(PnxBox question, long recipe, long origin)
    {
        if (origin > 0)
            Gui.AddTooltip(question, GUIPath("GUI/CompulsoryGUI/TooltipUI/6006_TLT_CmdDetailInfo"), _FIN_ORIGIN_ID, origin);
    }

    static ControlContent Onxxx_6006_PIC_Cmd(long origin) => CommanderPictures.CutOut(origin);

    static string? Onxxx_6006_LBL_CmdName(long origin) => CommanderNames.GetCommanderName(origin);

    [Serves("6006_LBL_GradeAura")]
    static void Onxxx_6006_LBL_GradeBg(PnxLabel light, long origin) =>
        light.Style.Normal.Background = ImgFactory.LoadImage(CommanderStars.Light(light.Name["6006_LBL_Grade".Length..],
            Data.GetCSVIntData("Commander2", "CMD_GRADE", origin)));

    [Serves("6006_BOX_Grade_2..10")]
    static ControlContent Onxxx_6006_BOX_Grade_1(PnxBox star, long origin)
    {
        var grade = Data.GetCSVIntData("Commander2", "CMD_GRADE", origin);
        var isLit = CommanderStars.IsLit(int.Parse(star.Name["6006_BOX_Grade_".Length..]), grade);
        return ControlContent.Picture(isLit ? CommanderStars.Picture(grade, type: 0) : ControlContent.NoPicture);
    }

    static ControlContent Onxxx_6006_BOX_CmdMos(long origin) =>
        ControlContent.Picture(origin < 1 ? null : PubWindow.GetOrgCmdIDKindofMosTypeIcon(origin));

    static string? Onxxx_6006_LBL_TYPE_TMOS(long origin) =>
        Data.GetCSVIntData("Commander2", "CMD_TYPE_TMOS", origin) is >= 1 and <= 3 and var way ? Text(3941024 + way) : "";
}

file static class CommanderStars
{
    const int Last = 10;

    /// <summary>Whether a star is shown in a place. Up to nine stars stand in a row; ten are shown as a single large star in the last place.</summary>
    public static bool IsLit(int place, long grade) => grade < Last ? place <= grade : place == Last;

    public static string Picture(long grade, long type) => "CompulsoryImg/UI/CmdCard_" + (type, grade < Last) switch
    {
        (CommanderType.Noble, true) => "GoldStar",
        (CommanderType.Peerless, true) => "GodStar_04",
        (_, true) => "SilverStar",
        (CommanderType.Noble, _) => "GoldStar_02",
        (CommanderType.Peerless, _) => "GodStar_03",
        _ => "SilverStar_02",
    };

    /// <param name="part">"Bg" for the light behind the face, "Aura" for the one in front of it.</param>
    public static string Light(string part, long grade) =>
        $"Img/CompulsoryImg/UI/CmdCard_{part}_{grade switch { 3 or 4 => "G", 5 or 6 => "B", 7 or 8 => "O", 9 => "R", 10 => "10", _ => "W" }}";
}
