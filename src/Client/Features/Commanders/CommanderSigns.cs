using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>Explains the icons beside a commander, in all windows that show them.</summary>
sealed class CommanderSigns : WindowCode<CommanderSigns>
{
    [Serves("5402_LBL_CountryFlag", "5402_PIC_CountryFlag", "5554_PIC_DetailCmdFlag", "5589_LBL_DetailCmdFlag", "5589_PIC_DetailCmdFlag")]
    static string? Tip_5554_LBL_DetailCmdFlag(long commander) => Text(Data.GetCSVIntData("Commander", "CMD_NATION", commander) switch
    {
        GlobalVar.CONST_COUNTRY_YUI => 3900458,
        GlobalVar.CONST_COUNTRY_CHOC => 3900459,
        GlobalVar.CONST_COUNTRY_O => 3900460,
        _ => 3900461,
    });

    /// <summary>Explains the stars, which are different for ordinary, noble and peerless commanders.</summary>
    [Serves("5402_LBL_DetailInGrade", "5402_PIC_Star", "5554_PIC_DetailInGrade", "5589_LBL_DetailInGrade", "5589_PIC_Star")]
    public static string? Tip_5554_LBL_DetailInGrade(long commander) =>
        Text(Player.GetCommander(commander)?.GetVarValue(_FIN_CMD_TYPE) switch
        {
            CommanderType.Noble => 3900468,
            CommanderType.Peerless => 3900881,
            _ => 3900467,
        });

    /// <summary>Tells whether the troops fight by arms, by ruse, or either way.</summary>
    static string? Onxxx_5357_LBL_MosTypeExplain(long commander) =>
        Data.GetCSVIntData("Commander", "CMD_TYPE_TMOS", commander) is >= 1 and <= 3 and var way ? Text(3900121 + way) : "";

    /// <summary>Explains the icon for mastery. After the third great step of a career, the icon depends on the stars.</summary>
    [Serves("5402_BOX_DetailMastery", "5589_BOX_DetailMastery")]
    static string? Tip_5554_BOX_DetailMastery(long commander)
    {
        if (Player.GetCommander(commander) is not { EnchantLevel: >= 1 } master)
            return null;
        var sign = !master.IsEvolution ? master.EnchantLevel + 1 : master.Grade switch { <= 8 => 311, 9 => 312, _ => 313 };
        return Data.GetKoreanName("CMDMastery", "CMDMSTR_DESC", sign);
    }

    [Serves("5402_BOX_CmdLock", "5589_BOX_DetailLock")]
    static string? Tip_5554_BOX_DetailLock(long commander)
    {
        var origin = Player.GetOriginCMDID(commander);
        return (Data.GetCSVIntData("Commander2", "CMD_REQ_MIX_1", origin), Data.GetCSVIntData("Commander2", "CMD_REQ_PLV", origin)) switch
        {
            (2, _) => Text(3901070),
            (1, _) => Text(3901065),
            (_, >= 1) => Data.GetKoreanName("Description", "DESC_DETAIL", "5554_BOX_DetailLock"),
            _ => null,
        };
    }
}
