using Larkon.Client;
using static Larkon.Shared.ENUMLIST;
using static ZPGUIManager.CommanderPictures;

namespace ZPGUIManager;

/// <summary>What is selected on the field of the guild war: a player's troop, riders, a supply wagon, or a flag, which gives a buff.</summary>
sealed class GuildWarTroops : WindowCode<GuildWarTroops>
{
    /// <summary>The type of an object that is a flag, not a troop.</summary>
    public const long Flag = 2;

    public static string TroopPath => GUIPath("GUI/HUDGWar/5162_WIN_SelectInfo");

    static string FlagPath => GUIPath("GUI/HUDGWar/5163_WIN_SelectItemInfo");

    public static void OpenGWarSelectInfo(DunTroopsObject troop)
    {
        if (troop.GetVarValue(_FIN_TROOPOBJ_TYPE) == Flag)
            AddGUIObject(FlagPath, _FIN_TROOPOBJ_ID, troop.GetID());
        else if (AddGUIObject(TroopPath, _FIN_TROOPOBJ_ID, troop.GetID())?.GetControlByType<PnxGroup>()?.Style is { } style)
            style.Normal.Background = (GuildWarHud.IsOwn(troop.GetMyTeamType()) ? style.Active : style.Focused).Background;
    }

    public static void DeleteGWarInfoUI()
    {
        DeleteGUIObject(TroopPath);
        DeleteGUIObject(FlagPath);
    }

    [Serves("5162_BTN_Apply")]
    static void ButtonClicked_5162_BTN_Attack(long troop) => CSLocalMapViewController.Instance.RequestAttackInDungeon(troop);

    static string? Onxxx_5162_LBL_Class(long troop) =>
        DungeonManager.Instance.GetDunTroopsObject(troop) is { } found && Guilds.FindGuildMemberByAID(found.GetAID()) is not null
        ? GuildWarFighters.GetStrGuildWarRole(GuildWarFighters.GetGuildMemberRole(found.GetAID())) : "";

    static ControlContent Onxxx_5162_PIC_SelectImg(long troop) => Portrait("CMD_PORTRAIT_MR", DungeonManager.Instance.GetDunTroopsObject(troop) switch
    {
        null => 0,
        { } found when IsOfField(PositionOf(found)) => Data.GetCSVIntData("TroopsPosition", "TPOS_GENERAL_CMD", PositionOf(found)),
        { } found => PlayerValues.LeaderOf(found.GetAID()),
    });

    /// <summary>The name of a troop. A supply wagon has that of the player who called it.</summary>
    static ControlContent Onxxx_5162_LBL_LevelAndName(long troop) => DungeonManager.Instance.GetDunTroopsObject(troop) switch
    {
        null => "-",
        { } found when IsOfField(PositionOf(found)) => found.GetVarValue(_FIN_TROOPOBJ_CALLER_AID) is > 0 and var caller && IsSupply(PositionOf(found))
            ? ControlContent.Typed(CallerName(PositionOf(found), caller)) : Data.GetKoreanName("TroopsPosition", "TPOS_STRING", PositionOf(found)),
        { } found => ControlContent.Typed(CSUsersInfo.Instance.GetPlayerName(found.GetAID())),
    };

    static ControlContent Onxxx_5163_PIC_Item(long troop) => ControlContent.Picture(Data.GetStringData("PBuff", "PBUFF_ICON", EffectOf(troop)));

    static string? Onxxx_5163_LBL_ItemName(long troop) => Data.GetKoreanName("PBuff", "PBUFF_NAME", EffectOf(troop));

    static string? Onxxx_5163_LBL_ItemDesc(long troop) => Data.GetKoreanName("PBuff", "PBUFF_DESC", EffectOf(troop));

    public static long PositionOf(DunTroopsObject troop) => troop.GetVarValue(_FIN_TROOPOBJ_TPOSID);

    /// <summary>Whether the position belongs to no player: riders and wagons.</summary>
    public static bool IsOfField(long position) => position is >= GuildWarRules.Riders and <= GuildWarRules.SupplyWagon;

    public static bool IsSupply(long position) => position is >= GuildWarRules.BreadCart and <= GuildWarRules.SupplyWagon;

    public static string CallerName(long position, long caller) =>
        CSUsersInfo.Instance.GetPlayerName(caller) is var name && position == GuildWarRules.SupplyWagon ? $"{name}(AI)" : $"N_{name}";

    /// <summary>The buff that a flag gives, a row of "PBuff".</summary>
    static long EffectOf(long troop) =>
        DungeonManager.Instance.GetDunTroopsObject(troop) is { } flag ? Data.GetCSVIntData("GWar", "GWAR_OBJ_USEBUF", PositionOf(flag)) : 0;
}
