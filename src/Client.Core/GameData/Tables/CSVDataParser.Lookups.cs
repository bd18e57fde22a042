namespace Larkon.Client;

/// <summary>
/// Reads cells by table, column and key. Two names stand for the table "Commander": with
/// "Commander" the key is one of the player's own commanders, with "Commander2" it is the row.
/// </summary>
public sealed partial class CSVDataParser
{
    const string Commander = "Commander";
    const string Commander2 = "Commander2";

    public CSVStream? GetCSVTable(string? tableName) => string.IsNullOrEmpty(tableName) ? null : Tables[tableName];

    /// <inheritdoc cref="GameTables.GetCSVIntData(string, string, long)"/>
    public long GetCSVIntData(string tableName, string fieldName, long key) => tableName switch
    {
        Commander => Tables.GetCSVIntData(Commander, fieldName, Host.GetOriginCMDID(key)),
        Commander2 => Tables.GetCSVIntData(Commander, fieldName, key),
        _ => Tables.GetCSVIntData(tableName, fieldName, key),
    };

    /// <inheritdoc cref="GameTables.GetCSVIntData(string, string, long)"/>
    public long GetCSVIntData(string tableName, string fieldName, string key) => tableName switch
    {
        Commander => GetCSVIntData(tableName, fieldName, Id(key)),
        Commander2 => Tables.GetCSVIntData(Commander, fieldName, key),
        _ => Tables.GetCSVIntData(tableName, fieldName, key),
    };

    /// <summary>The text of a cell, or null. The tables "User" and "GuildName" contain the names that players have chosen.</summary>
    public string? GetCSVData(string tableName, string fieldName, long key) => tableName switch
    {
        Commander => Tables.GetCSVData(Commander, fieldName, Host.GetOriginCMDID(key)),
        Commander2 => Tables.GetCSVData(Commander, fieldName, key),
        "User" => Host.GetPlayerName(fieldName, key),
        "GuildName" => Host.GetGuildName(fieldName, key),
        _ => Tables.GetCSVData(tableName, fieldName, key),
    };

    /// <summary>The text of a cell, or null; always null for keys below 1.</summary>
    public string? GetStringData(string tableName, string fieldName, long key) => key > 0 ? GetCSVData(tableName, fieldName, key) : null;

    /// <summary>The text whose id is in a cell.</summary>
    public string? GetKoreanName(string tableName, string fieldName, long key) =>
        StringManager.Instance.GetString_KR(GetCSVIntData(tableName, fieldName, key));

    /// <inheritdoc cref="GetKoreanName(string, string, long)"/>
    public string? GetKoreanName(string tableName, string fieldName, string key) =>
        StringManager.Instance.GetString_KR(GetCSVIntData(tableName, fieldName, key));

    /// <summary>The id of a var by its name. If there is none, it is 0 or -1, and the name is reported.</summary>
    public long GetEnum(string name)
    {
        var var = Tables.GetCSVIntData("EnumList", "ENUM_CID", name);
        if (var is 0 or Sentinel.NonSelectedValue)
            Unhandled.Report("var", name);
        return var;
    }

    public long GetPlayerData(long var, long key) => Host.GetPlayerData(var, key);

    /// <summary>The template of a control's tooltip for the present edition and layout, or null.</summary>
    public string? GetTooltipPrefabName(string controlName) =>
        Tables["ToolTipUI"]?.GetStringData(controlName, "TST_TOOLTIP") is { } path ? UIPathInfo.GetGUIPath("GUI/" + path) : null;

    /// <summary>The first positive row id with this number in a column, or 0.</summary>
    public long GetColumnSameKey(string tableName, string columnName, long value) =>
        Tables.Rows(tableName).Where(row => row.ID > 0 && row.Number(columnName) == value).Select(row => row.ID).FirstOrDefault();

    /// <summary>Reads the id of a commander. A number with leading zeros is invalid and counts as 0.</summary>
    static long Id(string key) => key is ['0', _, ..] ? 0 : CSVStream.GetInt(key);
}
