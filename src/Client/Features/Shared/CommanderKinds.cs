/*
 * Fills names, grades, portraits, flags and marks from the row of a commander kind in the
 * Commander2 table, without looking for a commander of the player. Serves lists the further
 * controls that a handler fills besides those that its name matches. Portraits and country values
 * come from CommanderPictures and PlayerValues, so a change there shows here too.
 */
using Larkon.Client;

namespace ZPGUIManager;

/// <summary>Fills controls about a kind of commander in many windows, whether or not the player has one. Their key is the kind (OriginCmdID).</summary>
sealed class CommanderKinds : WindowCode<CommanderKinds>
{
    [Serves("5401_LBL_CmdName")]
    public static string? Onxxx_OriginCmdID_LBL_GradeCmdName(PnxControl label, long origin)
    {
        // Without a kind the label keeps the colour that it had.
        if (origin < 1)
            return null;
        label.Style.Normal.TextColor = CSCMDBasicInfo.Instance.GetCMDColorByOriginID(origin);
        return Data.GetKoreanName("Commander2", "CMD_STRING", origin);
    }

    [Serves("5364_LBL_DetailInGrade", "5516_LBL_SelectCmdGrade", "5802_LBL_SelectCmdGrade", "6010_LBL_SelectCmdGrade")]
    static string Onxxx_OriginCmdID_LBL_Grade(PnxControl label, long origin)
    {
        // The empty text also tells Onxxx_OriginCmdID_LBL_GradeStr that there is no grade.
        if (origin < 1)
            return "";
        // The grade is read once and gives both the colour and the text.
        var grade = Data.GetCSVIntData("Commander2", "CMD_GRADE", origin);
        label.Style.Normal.TextColor = CSCMDBasicInfo.Instance.GetCMDColor(grade);
        return $"{grade}";
    }

    /// <summary>
    /// Calls the handler above for its text and also for its colouring of the label. The suffix is
    /// added only to a grade that isn't empty, so that it never stands alone.
    /// </summary>
    static string Onxxx_OriginCmdID_LBL_GradeStr(PnxControl label, long origin) =>
        Onxxx_OriginCmdID_LBL_Grade(label, origin) is { Length: > 0 } grade ? grade + Text(3900079) : "";

    [Serves("5516_PIC_SelectCmd", "5802_PIC_SelectCmd", "6010_PIC_SelectCmd")]
    static ControlContent Onxxx_OriginCmdID_BOX_CmdImgFR(long origin) => CommanderPictures.Portrait("CMD_PORTRAIT_FR", origin);

    [Serves("5261_BOX_Cmd", "5401_PIC_Cmd")]
    public static ControlContent Onxxx_OriginCmdID_BOX_CmdImgMR(long origin) => CommanderPictures.Portrait("CMD_PORTRAIT_MR", origin);

    [Serves("5364_LBL_CountryFlag", "5516_LBL_SelectCmdFlag", "5802_LBL_SelectCmdFlag", "6010_LBL_SelectCmdFlag")]
    public static string? Onxxx_OriginCmdID_LBL_CmdCountryName(long origin) =>
        PlayerValues.CountryName(Data.GetCSVIntData("Commander2", "CMD_NATION", origin));

    [Serves("5364_PIC_CountryFlag", "5516_PIC_SelectCmdFlag", "5802_PIC_SelectCmdFlag", "6010_PIC_SelectCmdFlag")]
    public static ControlContent Onxxx_OriginCmdID_PIC_CmdCountryFlagImg(PnxControl picture, long origin) =>
        PlayerValues.CountryFlag(Data.GetCSVIntData("Commander2", "CMD_NATION", origin), picture);

    /// <summary>
    /// Three cases: no kind gives a null picture, a locked kind gives the lock, and an unlocked one
    /// gives NoPicture.
    /// </summary>
    [Serves("5364_BOX_CmdLock")]
    static ControlContent Onxxx_OriginCmdID_BOX_CmdLockImg(long origin) => ControlContent.Picture(
        origin < 1 ? null : Data.IsLock_Commander(origin) ? CommanderPictures.LockPicture : ControlContent.NoPicture);

    [Serves("5364_BOX_DetailResol")]
    static ControlContent Onxxx_OriginCmdID_BOX_Resol(long origin) => ControlContent.ShownIf(Data.IsContains_GaResoutionMaterial(origin));

    /// <summary>The text "No handbook", because only a player's own commander can have a skill from one.</summary>
    [Serves("5364_LBL_SkillBookName")]
    static string? Onxxx_OriginCmdID_LBL_SkillBook() => Text(3900065);
}
