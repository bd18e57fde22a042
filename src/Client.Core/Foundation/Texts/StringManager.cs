namespace Larkon.Client;

/// <summary>
/// All texts that the player reads: by id from the table "String", or by the name of a control
/// through the table "StringUI". Texts are templates that are filled in each time they are shown.
/// </summary>
public sealed partial class StringManager
{
    const string TextColumn = "STR_STRING_KR";

    public static StringManager Instance => Singleton<StringManager>.Instance;

    /// <summary>The source of tables and player values. Tests can replace the client's own one.</summary>
    public ITextSource Source { get => field ?? CSVDataParser.Instance; set; }

    CSVStream? Strings => Source.GetCSVTable("String");

    /// <summary>The texts that differ on phones; null for other layouts.</summary>
    CSVStream? PhoneStrings => Source.GetCSVTable("StringPhone") is { } words && GlobalConfig.Instance.IsMobile ? words : null;

    /// <summary>The text with this id, or null.</summary>
    public string? GetString_KR(long id) => PhoneStrings?.GetStringData(id, TextColumn) ?? Strings?.GetStringData(id, TextColumn);

    /// <inheritdoc cref="GetString_KR(long)"/>
    public string? GetString_KR(string? id) => id is null ? null : PhoneStrings?.GetStringData(id, TextColumn) ?? GetStringData(id, TextColumn);

    /// <summary>A cell from another column of the table "String", or null.</summary>
    public string? GetStringData(string? id, string column) => id is null ? null : Strings?.GetStringData(id, column);

    /// <summary>The text whose id is in a cell of another table, or null.</summary>
    public string? GetStringFromCSVTable(string tableName, string fieldName, long key) =>
        GetString_KR(Source.GetCSVData(tableName, fieldName, key));

    /// <summary>The template for a control's text, or null.</summary>
    public string? GetOriginStringFromUITable(string controlName) =>
        GetString_KR(Source.GetCSVTable("StringUI")?.GetStringData(controlName, "UST_STR"));

    /// <summary>
    /// The content of a control without a method of its own, or null if the tables have none. If
    /// the text from a table is a template itself, it is filled in with the key of the window.
    /// </summary>
    public ControlContent? GetStringFromUITable(PnxControl control, long keyVar, long key, ReadOnlySpan<long> parameters = default)
    {
        if (GetOriginStringFromUITable(control.Name) is not { } template)
            return null;
        var content = Expand(template, new TextParameters(parameters), new TextKey(keyVar, key));
        if (content.Value?.Contains(TextTemplate.Border) == true)
            content = Expand(content.Value, new TextParameters(parameters), new TextKey(keyVar, control.ParentWindow?.VarKeyValue ?? 0));
        return Reveal(content);
    }

    /// <summary>The text of a control that is in no window, by its name.</summary>
    public ControlContent? GetStringFromUITable2(string controlName, long keyVar, long key, ReadOnlySpan<long> parameters = default) =>
        GetOriginStringFromUITable(controlName) is { } template
            ? Reveal(Expand(template, new TextParameters(parameters), new TextKey(keyVar, key)))
            : null;
}
