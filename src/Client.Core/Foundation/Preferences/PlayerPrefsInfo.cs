using System.Globalization;

namespace Larkon.Client;

/// <summary>The values that the client stores between two runs. Passwords aren't stored.</summary>
public sealed class PlayerPrefsInfo
{
    static Preferences Store => Preferences.Instance;

    public static PlayerPrefsInfo Instance => Singleton<PlayerPrefsInfo>.Instance;

    /// <summary>The login id that the player typed last.</summary>
    public string Identification
    {
        get => Store["ID"];
        set => Store["ID"] = value;
    }

    /// <summary>The version of the data bundles that the player agreed to download; 0 for none.</summary>
    public int DownloadedBundleVersion
    {
        get => int.TryParse(Store["BundleDownloadVersion"], CultureInfo.InvariantCulture, out var version) ? version : 0;
        set => Store["BundleDownloadVersion"] = value.ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>The title of the dungeon room that this account last created or chose.</summary>
    public string DungeonName
    {
        get => Store["DName" + Account];
        set => Store["DName" + Account] = value;
    }

    /// <summary>Whether battles in dungeons are played automatically for this account.</summary>
    public bool AutoBattleOptionInDungeon
    {
        get => Store["BattleOptionInDungeon" + Account] == "true";
        set => Store["BattleOptionInDungeon" + Account] = value ? "true" : "false";
    }

    /// <summary>Whether this account has seen a page that is shown only once.</summary>
    public bool HasSeen(string page) => Store[page + Account] == "true";

    public void Remember(string page) => Store[page + Account] = "true";

    /// <summary>Whether battles on this machine show something that its players can switch off. On phones it is off at first.</summary>
    public bool IsShown(string part) => Store[part] is { Length: > 0 } chosen ? chosen == "true" : !GlobalConfig.Instance.IsMobile;

    public void Show(string part, bool isShown) => Store[part] = isShown ? "true" : "false";

    static long Account => GlobalVar.Instance.GetMyVar(VarTypeDef.VTD_AID, out var account) ? account : 0;
}
