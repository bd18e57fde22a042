using System.Collections.Immutable;

namespace Larkon.Shared;

/// <summary>The data tables of one folder by name. They are read once; other rules mean a new set.</summary>
public sealed class GameTables
{
    public const string Folder = "TxtData_Normal/";

    public static readonly ImmutableArray<string> Names =
    [
        "AEProperty", "AE_Commander", "Attack", "BanChat", "BanID", "BanSkill", "Base", "BldAccountHall", "BldBarracks",
        "BldBase", "BldBreadbasket", "BldCastle", "BldFortification", "BldIronStorage", "BldPostTown", "BldPrivateHouse",
        "BldShop", "BldTavern", "BldTrainingGround", "BldVassalHall", "Calculation", "CMDMastery", "CMDProvide", "Commander",
        "CommanderSetInfo", "Country", "Description", "Disposition_Farm", "Disposition_Iron", "Disposition_Silver", "Dungeon",
        "EnumList", "Exp", "Formation", "GaBldgList", "GaCastle", "GaCraft", "GaLegacy", "GaMine", "GAResolution",
        "GAWCompensate", "Growth_Commander", "GuildExp", "GuildFlag", "GuildMGrade", "GuildSkill", "GuildSkillExp",
        "GuildTotalWar", "GWar", "Halidom", "HalidomSet", "HUDMenu", "Item", "ItemPlusProperty", "LocalBldPos", "LocalEstate",
        "LocalEstateImg", "LocalEstate_Farm", "LocalEstate_Iron", "LocalEstate_Silver", "Mos", "MsgSystem", "Nation", "PBuff",
        "PBuffVar", "Quest", "Skill_Active", "Skill_LearnActive", "Skill_Passive", "Stipend", "StipendTech", "String",
        "StringMsg", "StringUI", "Sun", "SystemText", "Tavern", "Text", "TimeLine", "ToolTipUI", "TroopsPosition",
        "ValidPosition", "WorldProvince", "GuildChaosPos", "CMDTranscend", "CMDRevival", "ItemDrop", "NationGroup", "UI",
        "LocalString", "RaidRandomReward", "RandomNamePrefix", "Charge_Quest", "GARaidCompensate", "RaidReward", "RaidSummon",
        "Skill_GetActive", "LotteryInfo", "MosSpecialAbility", "CouponReward", "ConfigVar", "Badge", "RotationWeekEvent",
        "AchievePageQuest",
    ];

    readonly Dictionary<string, CSVStream> tables = [];

    /// <param name="text">Gives the text behind a path without ending, or none.</param>
    /// <param name="report">Hears what is missing or broken.</param>
    public GameTables(Func<string, string?> text, Action<string>? report = null)
    {
        foreach (var name in Names)
        {
            if (text(Folder + name) is { } found)
                tables.Add(name, new CSVStream(name, found, report));
            else if (name == VarNames.Table)
                tables.Add(name, VarNames.Read());
            else
                report?.Invoke($"Table {name} is missing.");
        }
    }

    public CSVStream? this[string name] => tables.GetValueOrDefault(name);
}
