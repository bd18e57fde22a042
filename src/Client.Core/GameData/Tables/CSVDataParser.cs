namespace Larkon.Client;

/// <summary>All data tables, with look-ups and prepared lists. The tables are read at first use, and again for the rules of each game server.</summary>
public sealed partial class CSVDataParser : ITextSource
{
    readonly Dictionary<long, string> msgSystemByInt = [];
    readonly Dictionary<long, string> enumListByInt = [];
    readonly Dictionary<string, string> uIInformation = new(StringComparer.OrdinalIgnoreCase);

    public static CSVDataParser Instance
    {
        get
        {
            var parser = Singleton<CSVDataParser>.Instance;
            if (!parser.IsInit)
                parser.Init();
            return parser;
        }
    }

    public bool IsInit { get; private set; }

    public GameTables Tables { get; } = new();

    /// <summary>Gives the rules access to the player's data.</summary>
    public IRulesHost Host { get; set; } = new NoPlayer();

    /// <summary>The downloaded tables for each server mode, by name. They replace those that came with the game.</summary>
    public Dictionary<ServerMode, IReadOnlyDictionary<string, string>> DicTextDataList { get; } = [];

    public void Init()
    {
        if (IsInit)
            return;
        IsInit = true;
        Load(new CSVDataAdaptor(Game.Current.Assets).GetTextAsset, Log.Warning);
    }

    /// <summary>Reads all tables again, for the rules of the present game server.</summary>
    public void ResetCSVData()
    {
        var mode = GlobalConfig.Instance.ServerMode;
        var replacements = DicTextDataList.GetValueOrDefault(mode == ServerMode.COMBAT_JP ? ServerMode.COMBAT : mode);
        Load(new CSVDataAdaptor(Game.Current.Assets, replacements).GetTextAsset, Log.Warning);
    }

    public bool IsHavingEnumByInt(long var) => enumListByInt.ContainsKey(var);

    /// <summary>The name of a var, or null.</summary>
    public string? GetEnumStr(long var) => enumListByInt.GetValueOrDefault(var);

    /// <summary>The id of the message with this <c>MSGS_NUM</c>, or null.</summary>
    public string? GetMSGS_ID(long number) => msgSystemByInt.GetValueOrDefault(number);

    /// <summary>The path of a screen by its name, ignoring case; empty if there is none.</summary>
    public string GetUINamePath(string? name) => name is null ? "" : uIInformation.GetValueOrDefault(name, "");

    /// <summary>The last page of the campaign's map.</summary>
    public long NationMap_Max { get; private set; }

    internal void Load(Func<string, string?> text, Action<string>? report = null)
    {
        Tables.Load(text, report);
        MakeMsgSystemByInt();
        MakeEnumListByInt();
        Init_SubCSVData();
        Init_UIInfomation();
    }

    void MakeMsgSystemByInt()
    {
        msgSystemByInt.Clear();
        foreach (var row in Tables.Rows("MsgSystem"))
        {
            if (!msgSystemByInt.TryAdd(row.Number("MSGS_NUM"), row.Key))
                Log.Warning($"The message {row.Key} has the number of {msgSystemByInt[row.Number("MSGS_NUM")]}.");
        }
    }

    void MakeEnumListByInt()
    {
        enumListByInt.Clear();
        foreach (var row in Tables.Rows("EnumList"))
        {
            // Some columns share a number; then the first name counts. Vars of the game's state must not share one.
            var number = row.Number("ENUM_CID");
            if (!enumListByInt.TryAdd(number, row.Key) && number >= ENUMLIST._FIN_GLOBAL_START)
                Log.Warning($"The var {row.Key} has the number of {enumListByInt[number]}.");
        }
    }

    void Init_UIInfomation()
    {
        foreach (var row in Tables.Rows("UI"))
        {
            if (row.Text("PATH") is { } path)
                uIInformation.TryAdd(row.Key, path.ToLowerInvariant());
        }
    }

    void Init_SubCSVData()
    {
        Init_AchievePageQuestSet();
        Init_MakeGainItemList();
        Init_Skills();
        Init_DicGaResolution();
        Init_DicMosSpecial();
        NationMap_Max = Math.Max(NationMap_Max, Tables.Rows("Nation").Select(row => row.Number("NAT_MAP_NUM")).DefaultIfEmpty().Max());
        CSStipendInfo.Instance.Init_LoadData();
        CSVDataSearch.Instance.Init();
    }
}
