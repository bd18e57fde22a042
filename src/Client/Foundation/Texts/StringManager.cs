namespace Larkon.Client;

/// <summary>
/// Every text that the player reads: by its id from the table "String", or by the name of the control that shows it through the
/// table "StringUI". Texts are templates, filled in whenever they are shown.
/// </summary>
public sealed partial class StringManager
{
    const string TextColumn = "STR_STRING_KR";

    public static StringManager Instance => Singleton<StringManager>.Instance;

    /// <summary>Where tables and the player's values come from: the client's own, unless somebody sets another.</summary>
    public ITextSource Source { get => field ?? CSVDataParser.Instance; set; }

    CSVStream? Strings => Source.GetCSVTable("String");

    /// <summary>What is said in other words where there are fingers in place of a mouse.</summary>
    CSVStream? PhoneStrings => Source.GetCSVTable("StringPhone") is { } words && GlobalConfig.Instance.IsMobile ? words : null;

    /// <summary>The text of an id, or none.</summary>
    public string? GetString_KR(long id) => PhoneStrings?.GetStringData(id, TextColumn) ?? Strings?.GetStringData(id, TextColumn);

    /// <inheritdoc cref="GetString_KR(long)"/>
    public string? GetString_KR(string? id) => id is null ? null : PhoneStrings?.GetStringData(id, TextColumn) ?? GetStringData(id, TextColumn);

    /// <summary>Another column of the table of texts.</summary>
    public string? GetStringData(string? id, string column) => id is null ? null : Strings?.GetStringData(id, column);

    /// <summary>The text whose id stands in a cell of another table.</summary>
    public string? GetStringFromCSVTable(string tableName, string fieldName, long key) =>
        GetString_KR(Source.GetCSVData(tableName, fieldName, key));

    /// <summary>The template of the text that a control shows, or none.</summary>
    public string? GetOriginStringFromUITable(string controlName) =>
        GetString_KR(Source.GetCSVTable("StringUI")?.GetStringData(controlName, "UST_STR"));

    /// <summary>
    /// What a control of a window shows without a getter of its own, or none. A template that a table puts into the text is
    /// filled in as well; that one is about the window's key.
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

    /// <summary>The same for what is in no window, by the control's name.</summary>
    public ControlContent? GetStringFromUITable2(string controlName, long keyVar, long key, ReadOnlySpan<long> parameters = default) =>
        GetOriginStringFromUITable(controlName) is { } template
            ? Reveal(Expand(template, new TextParameters(parameters), new TextKey(keyVar, key)))
            : null;
}
