using System.Collections.Immutable;

namespace Larkon.Shared;

/// <summary>
/// All data tables by name. Reading a cell never throws. If something is missing, the result is <see cref="Sentinel.NoCell"/>, -1 or null, and it
/// is reported once.
/// </summary>
public sealed class GameTables
{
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
        "StringMsg", "StringPhone", "StringUI", "Sun", "SystemText", "Tavern", "Text", "TimeLine", "ToolTipUI", "TroopsPosition",
        "ValidPosition", "WorldProvince", "GuildChaosPos", "CMDTranscend", "CMDRevival", "ItemDrop", "NationGroup", "UI",
        "LocalString", "RaidRandomReward", "RandomNamePrefix", "Charge_Quest", "GARaidCompensate", "RaidReward", "RaidSummon",
        "Skill_GetActive", "LotteryInfo", "MosSpecialAbility", "CouponReward", "ConfigVar", "Badge", "RotationWeekEvent",
        "AchievePageQuest", "StarEffect",
    ];

    readonly HashSet<string> missed = [];
    Dictionary<string, CSVStream> tables = [];
    Action<string>? report;

    /// <summary>The table with this name; null if there is none.</summary>
    public CSVStream? this[string name] => tables.GetValueOrDefault(name);

    /// <summary>All rows of a table, in the order of the file; none if there is no such table.</summary>
    public IEnumerable<TableRow> Rows(string name) => this[name]?.Rows ?? [];

    /// <summary>Reads all tables again. If a table's new text is missing, unreadable or obviously wrong, the old one stays.</summary>
    /// <param name="text">Returns the text of the table with this name; null if there is none.</param>
    /// <param name="report">Receives errors, now and from later reading of cells.</param>
    public void Load(Func<string, string?> text, Action<string>? report = null)
    {
        var loaded = new Dictionary<string, CSVStream>(Names.Length);
        var absent = new List<string>();
        foreach (var name in Names)
        {
            var table = Read(name, text, report);
            if (table is null)
                absent.Add(name);
            if ((table ?? this[name]) is { } kept)
                loaded.Add(name, kept);
        }
        if (absent.Count > 0)
            report?.Invoke(loaded.Count <= 1 ? "There are no tables." : $"Tables are missing: {string.Join(", ", absent)}.");
        tables = loaded;
        missed.Clear();
        this.report = report;
    }

    /// <summary>
    /// The number in a cell. Returns 0 if it contains something else, -1 if the row or column is missing, and <see cref="Sentinel.NoCell"/> if the
    /// table is missing.
    /// </summary>
    public long GetCSVIntData(string tableName, string fieldName, long key) => Find(tableName)?.GetIntData(key, fieldName) ?? Sentinel.NoCell;

    /// <inheritdoc cref="GetCSVIntData(string, string, long)"/>
    public long GetCSVIntData(string tableName, string fieldName, string key) => Find(tableName)?.GetIntData(key, fieldName) ?? Sentinel.NoCell;

    /// <summary>The text of a cell; null if there is none.</summary>
    public string? GetCSVData(string tableName, string fieldName, long key) => Find(tableName)?.GetStringData(key, fieldName);

    /// <inheritdoc cref="GetCSVData(string, string, long)"/>
    public string? GetCSVData(string tableName, string fieldName, string key) => Find(tableName)?.GetStringData(key, fieldName);

    CSVStream? Find(string name)
    {
        var table = this[name];
        if (table is null && name.Length > 0 && missed.Add(name))
            report?.Invoke($"There is no table {name}.");
        return table;
    }

    CSVStream? Read(string name, Func<string, string?> textOf, Action<string>? report)
    {
        string? text = null;
        try
        {
            text = textOf(name);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            report?.Invoke($"Table {name}: {failure.Message}");
        }
        if (text is null)
            return name == VarNames.Table ? VarNames.All : null;
        var read = new CSVStream(name, text, report);
        if (this[name] is not { } before || read.RowCount > 0 && read.HasColumn(before.KeyColumn))
            return read;
        report?.Invoke($"Table {name}: the new text has no rows keyed by {before.KeyColumn}, the table stays as it was.");
        return before;
    }
}
