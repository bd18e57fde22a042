using System.Globalization;

namespace Larkon.Client;

/// <summary>The few things that the client remembers from one run to the next. A password is not among them.</summary>
public sealed class PlayerPrefsInfo
{
    static Preferences Store => Preferences.Instance;

    public static PlayerPrefsInfo Instance => Singleton<PlayerPrefsInfo>.Instance;

    /// <summary>The login id that was typed last.</summary>
    public string Identification
    {
        get => Store["ID"];
        set => Store["ID"] = value;
    }

    /// <summary>The bundles that the player agreed to download; 0 for none.</summary>
    public int DownloadedBundleVersion
    {
        get => int.TryParse(Store["BundleDownloadVersion"], CultureInfo.InvariantCulture, out var version) ? version : 0;
        set => Store["BundleDownloadVersion"] = value.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>The title of the last dungeon room that this account made or chose.</summary>
    public string DungeonName
    {
        get => Store["DName" + Account];
        set => Store["DName" + Account] = value;
    }

    /// <summary>Whether this account wants its battles in dungeons fought by themselves.</summary>
    public bool AutoBattleOptionInDungeon
    {
        get => Store["BattleOptionInDungeon" + Account] == "true";
        set => Store["BattleOptionInDungeon" + Account] = value ? "true" : "false";
    }

    /// <summary>Whether this account has been shown a page that comes once.</summary>
    public bool HasSeen(string page) => Store[page + Account] == "true";

    public void Remember(string page) => Store[page + Account] = "true";

    static long Account => GlobalVar.Instance.GetMyVar(VarTypeDef.VTD_AID, out var account) ? account : 0;
}
