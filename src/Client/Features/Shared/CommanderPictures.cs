/*
 * Chooses the pictures for a commander: portrait, flag, evolution, mastery, troops, lock and other
 * marks. Portraits and locks belong to the row in Commander2, so the commander's number is first
 * turned into his origin; evolution, mastery and troops are read from the player's own commander.
 * Evolution and mastery have separate controls whose rules fit together, with the highest steps
 * handled in MasteryPicture. Portrait, MasteryPicture and LockPicture are shared, so that other
 * code shows the same images.
 */
using Larkon.Client;
using static Larkon.Shared.ENUMLIST;

namespace ZPGUIManager;

/// <summary>Fills pictures of a commander and marks on them, in many windows. Their key is the commander (CmdID).</summary>
sealed class CommanderPictures : WindowCode<CommanderPictures>
{
    /// <summary>
    /// CommanderKinds uses it too, so a lock looks the same for a kind and for a commander.
    /// </summary>
    public const string LockPicture = "CompulsoryImg/UI/lock_img_01";
    /// <summary>
    /// At this evolution step a star takes the place of the mastery icon; see MasteryPicture.
    /// </summary>
    const long CrownedStep = 3;

    /// <summary>
    /// The portrait column is in Commander2, so the commander's number can't be used as the key
    /// directly.
    /// </summary>
    [Serves("5361_BOX_ResultCmd", "5554_PIC_DetailCmd", "5589_PIC_Cmd")]
    static ControlContent Onxxx_CmdID_BOX_CmdImgFR(long commander) => Portrait("CMD_PORTRAIT_FR", Player.GetOriginCMDID(commander));

    /// <summary>
    /// The smaller of the two steps is the same as above: number to origin, then origin to picture,
    /// but from the MR column. Onxxx_CmdID_BOX_SupportorImgMR calls this for a place that is taken.
    /// </summary>
    [Serves(
        "5173_PIC_InSupportorCmd", "5174_PIC_InSupportorCmd", "5201_PIC_Cmd", "5262_BOX_Cmd", "5361_BOX_AwakeCmd", "5361_BOX_EvolutionCmd",
        "5361_BOX_InCmd", "5361_BOX_ReviveCmd", "5361_BOX_SlotCmd1..4", "5361_BOX_TranscendCmd", "5402_BOX_Cmd", "5402_BOX_InCmd",
        "5516_BOX_MyCmd", "5526_BOX_InCmd", "5526_BOX_InSupprotCmd", "5554_PIC_DispositionCmd", "5554_PIC_GeneralCmd",
        "5554_PIC_TrainingCmd", "5556_BOX_Cmd", "5577_PIC_Cmd", "5606_BOX_InCmd", "5606_BOX_InSupprotCmd", "5802_BOX_MyCmd",
        "6010_BOX_MyCmd")]
    public static ControlContent Onxxx_CmdID_BOX_CmdImgMR(long commander) => Portrait("CMD_PORTRAIT_MR", Player.GetOriginCMDID(commander));

    /// <summary>
    /// The nation is read from the Commander table by the commander's own number, without a detour
    /// over his origin.
    /// </summary>
    [Serves(
        "5374_PIC_CountryFlag", "5402_PIC_CountryFlag", "5554_PIC_DetailCmdFlag", "5554_PIC_GeneralCountryFlag", "5558_PIC_CountryFlag",
        "5575_PIC_CountryFlag", "5589_PIC_DetailCmdFlag")]
    static ControlContent Onxxx_CmdID_PIC_CmdCountryFlagImg(PnxControl picture, long commander) =>
        PlayerValues.CountryFlag(Data.GetCSVIntData("Commander", "CMD_NATION", commander), picture);

    /// <summary>
    /// Steps 1 and 2 have a mark here. Step 0, step 3 and above, and a commander who isn't found
    /// all end in NoPicture; step 3 gets its star from the mastery picture instead.
    /// </summary>
    [Serves(
        "692_BOX_CmdRevive", "693_BOX_CmdRevive", "5361_BOX_AwakeIcon", "5361_BOX_EvolutionIcon", "5361_BOX_InCmdRevive",
        "5361_BOX_ReviveIcon", "5361_BOX_SlotRevive1..4", "5374_BOX_DetailRevive", "5402_BOX_DetailRevive", "5402_BOX_InCmdRevive",
        "5516_PIC_MyCmdEnchant2", "5526_BOX_InRevive", "5526_BOX_InSupportRevive", "5554_BOX_DetailRevive", "5554_BOX_GeneralRevive",
        "5589_BOX_DetailRevive", "5606_BOX_InRevive", "5606_BOX_InSupportRevive", "5802_PIC_MyCmdEnchant2", "6010_PIC_MyCmdEnchant2")]
    public static ControlContent Onxxx_CmdID_BOX_CmdReviveAllImg(long commander) =>
        ControlContent.Picture(Player.GetCommander(commander)?.EvolutionStep switch
        {
            1 => ItemValues.RevivedPicture,
            2 => "CompulsoryImg/UI/CMD_Awake",
            _ => ControlContent.NoPicture,
        });

    /// <summary>
    /// A commander who isn't found reaches MasteryPicture as null and gets NoPicture there.
    /// </summary>
    [Serves(
        "CmdID_BOX_CmdMasteryAllImg", "692_BOX_CmdMastery", "693_BOX_CmdMastery", "5361_BOX_AwakeCmEnchant", "5361_BOX_CurCmdEnchant",
        "5361_BOX_EvolutionCmEnchant", "5361_BOX_InCmEnchant", "5361_BOX_ResultCmdEnchant", "5361_BOX_ReviveCmEnchant",
        "5361_BOX_SlotEnchant1..4", "5361_BOX_TranscendCmEnchant", "5374_BOX_DetailMastery", "5402_BOX_DetailMastery",
        "5402_BOX_InCmEnchant", "5516_PIC_MyCmdEnchant", "5526_BOX_InMastery", "5526_BOX_InSupportMastery", "5554_BOX_DetailMastery",
        "5554_BOX_GeneralMastery", "5589_BOX_DetailMastery", "5606_BOX_InMastery", "5606_BOX_InSupportMastery", "5802_PIC_MyCmdEnchant",
        "6010_PIC_MyCmdEnchant")]
    public static ControlContent Onxxx_CmdID_BOX_CmdMasteryImg(long commander) =>
        ControlContent.Picture(MasteryPicture(Player.GetCommander(commander)));

    /// <summary>
    /// No commander gives a null picture, a locked one the lock, and an unlocked one NoPicture. The
    /// lock is a property of the origin, so commanders of the same origin are locked alike.
    /// </summary>
    [Serves(
        "5361_BOX_AwakeCmdLock", "5361_BOX_EvolutionCmdLock", "5361_BOX_InCmdLock", "5361_BOX_ResultCmdLock", "5361_BOX_ReviveCmdLock",
        "5361_BOX_TranscendCmdLock", "5374_BOX_CmdLock", "5402_BOX_CmdLock", "5402_BOX_InCmdLock", "5554_BOX_DetailLock",
        "5554_BOX_GeneralLock", "5577_BOX_InCmEnchant", "5589_BOX_DetailLock")]
    static ControlContent Onxxx_CmdID_BOX_CmdLockImg(long commander) => commander < 1
        ? ControlContent.Picture(null)
        : ControlContent.Picture(Data.IsLock_Commander(Player.GetOriginCMDID(commander)) ? LockPicture : ControlContent.NoPicture);

    /// <summary>The picture of a commander's mastery, or a lock if he is locked.</summary>
    static ControlContent Onxxx_CmdID_BOX_CmdMasteryAndLockImg(long commander) =>
        Data.IsLock_Commander(Player.GetOriginCMDID(commander)) ? ControlContent.Picture(LockPicture) : Onxxx_CmdID_BOX_CmdMasteryImg(commander);

    /// <summary>
    /// The icon follows the troops that the commander has now, read from his current value. If the
    /// player doesn't have him, the picture is null.
    /// </summary>
    [Serves(
        "5526_BOX_InMos", "5526_BOX_InSupprotMos", "5537_BOX_InMos", "5537_BOX_InSupportMos", "5589_PIC_Troops", "5606_BOX_InMos",
        "5606_BOX_InSupprotMos")]
    public static ControlContent Onxxx_CmdID_BOX_CmdMos(long commander) => ControlContent.Picture(Player.GetCommander(commander) is { } found
        ? Data.GetStringData("Mos", "MOS_ICON", found.GetVarValue(_FIN_CUR_TMOS))
        : null);

    /// <summary>Marks a commander who is packed for a letter or a sale.</summary>
    [Serves(
        "5361_BOX_AwakeRevert", "5361_BOX_EvolutionRevert", "5361_BOX_ResultCmdRevert", "5361_BOX_ReviveRevert", "5361_BOX_TranscendRevert",
        "5361_PIC_Revert", "5374_BOX_DetailRevert", "5402_BOX_DetailRevert", "5402_PIC_Revert", "5554_BOX_DetailRevert",
        "5554_BOX_GeneralRevert", "5589_BOX_DetailRevert")]
    static ControlContent Onxxx_CmdID_BOX_CmdRevert(long commander) =>
        ControlContent.ShownIf(Player.IsPackingCommander(commander));

    /// <summary>Marks a commander who is needed to appoint a better one.</summary>
    [Serves(
        "5361_BOX_AwakeCmdResol", "5361_BOX_EvolutionCmdResol", "5361_BOX_InCmdResol", "5361_BOX_ReviveCmdResol",
        "5361_BOX_TranscendCmdResol", "5374_BOX_DetailResol", "5402_BOX_DetailResol", "5402_BOX_InCmdResol", "5554_BOX_DetailResol",
        "5554_PIC_GeneralResol", "5589_BOX_DetailResol")]
    public static ControlContent Onxxx_CmdID_BOX_Resol(long commander) =>
        ControlContent.ShownIf(Player.GetCommander(commander) is { } found && Data.IsContains_GaResoutionMaterial(found.OriginCMDID));

    /// <summary>The portrait of a supporter, a drum on a free place, or a lock on a place that is not open yet.</summary>
    [Serves("5554_BOX_InSupportorCmd")]
    static ControlContent Onxxx_CmdID_BOX_SupportorImgMR(PnxControl picture, long commander, int place)
    {
        // Places count from 0: with an amount of 2, places 0 and 1 are open and place 2 is locked.
        var isOpen = Player.Amount(_FIN_PC_CHEER_COUNT) > place;
        // The colour is set in each case, not just for the faint drum. Otherwise a portrait or
        // lock that later appears in the same control would stay faint.
        picture.Color = Color.White.WithAlpha(isOpen && commander < 1 ? 0.16f : 1);
        // The lock is tested first, so a closed place shows it even if a commander is given.
        return !isOpen ? ControlContent.Picture("CompulsoryImg/UI/Slot_Lock")
            : commander < 1 ? ControlContent.Picture("icons/drum") : Onxxx_CmdID_BOX_CmdImgMR(commander);
    }

    /// <summary>
    /// The order of the cases decides. Step 3 shows the star whatever the mastery level is, while a
    /// higher step or a level below 1 shows nothing. At the highest level the special icon needs
    /// _FIN_CMD_INTPAR2 to be 1; otherwise that level falls through to the table like the others.
    /// The table's rows are one ahead of the level, so level 5 reads row 6.
    /// </summary>
    public static string? MasteryPicture(Commander? commander) => commander switch
    {
        null => ControlContent.NoPicture,
        { EvolutionStep: CrownedStep } => "CompulsoryImg/UI/CmdCard_GodStar_06",
        { EvolutionStep: > CrownedStep } or { EnchantLevel: < 1 } => ControlContent.NoPicture,
        { EnchantLevel: MasteryRules.Limit } when commander.GetVarValue(_FIN_CMD_INTPAR2) == 1 => "CompulsoryImg/UI/Cmd_Up_07_1",
        _ => Data.GetCSVData("CMDMastery", "CMDMSTR_ICON", commander.EnchantLevel + 1),
    };

    /// <summary>The frame round a portrait, in the colour of the grade.</summary>
    public static string RimOf(long grade) => $"skin/rim-{ItemGrade.FromCommander(grade) / 10}";

    /// <summary>
    /// Takes the key of a Commander2 row, not a commander's number; callers with a number convert
    /// it by GetOriginCMDID first. The column selects which portrait is used.
    /// </summary>
    public static ControlContent Portrait(string column, long origin) => ControlContent.Picture(Data.GetStringData("Commander2", column, origin));

    /// <summary>The portrait without the country behind it.</summary>
    public static ControlContent CutOut(long origin) => ControlContent.Picture(
        Data.GetStringData("Commander2", "CMD_PORTRAIT_FR", origin)?.Replace("Portrait_FR", "Portrait_Cut").Replace("_FR", "_CUT") ?? ControlContent.NoPicture);
}
