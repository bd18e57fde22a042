namespace Larkon.Client;

/// <summary>
/// Every text that the player reads: by its id from the table "String", or by the name of the control that shows it through the
/// table "StringUI". Texts are templates, filled in whenever they are shown.
/// </summary>
public sealed partial class StringManager
{
    const string TextColumn = "STR_STRING_KR";

    public static StringManager Instance => Singleton<StringManager>.Instance;

    /// <summary>Where tables and the player's values come from.</summary>
    public ITextSource Source { get; set; } = new NoSource();

    CSVStream? Strings => Source.GetCSVTable("String");

    /// <summary>The text of an id, or none.</summary>
    public string? GetString_KR(long id) => Strings?.GetStringData(id, TextColumn);

    /// <inheritdoc cref="GetString_KR(long)"/>
    public string? GetString_KR(string? id) => GetStringData(id, TextColumn);

    /// <summary>Another column of the table of texts.</summary>
    public string? GetStringData(string? id, string column) => id is null ? null : Strings?.GetStringData(id, column);

    /// <summary>The text whose id stands in a cell of another table.</summary>
    public string? GetStringFromCSVTable(string tableName, string fieldName, long key) =>
        GetString_KR(Source.GetCSVData(tableName, fieldName, key));

    /// <summary>The template of the text that a control shows, or none.</summary>
    public string? GetOriginStringFromUITable(string controlName) =>
        GetString_KR(Source.GetCSVTable("StringUI")?.GetStringData(controlName, "UST_STR"));

    /// <summary>The text or picture that a control shows.</summary>
    /// <param name="windowKey">What the window around the control is about. The tables may put a template into the text; with a
    /// window's key that one is filled in as well.</param>
    public string? GetStringFromUITable(
        string controlName, ReadOnlySpan<long> parameters, TextKey key, out ScriptNameType kind, long? windowKey = null)
    {
        var text = Expand(GetOriginStringFromUITable(controlName), new TextParameters(parameters), key, out kind);
        if (windowKey is { } second && text?.Contains(TextTemplate.Border) == true)
            text = Expand(text, new TextParameters(parameters), key with { Value = second }, out kind);
        return Reveal(text);
    }

    sealed class NoSource : ITextSource
    {
        public CSVStream? GetCSVTable(string tableName) => null;

        public string? GetCSVData(string tableName, string fieldName, long key) => null;

        public long GetEnum(string name) => 0;

        public long GetPlayerData(long var, long key) => Sentinel.ErrorValue;
    }
}
