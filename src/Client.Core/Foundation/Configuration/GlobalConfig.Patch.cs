/*
 * Builds the addresses of patch files by joining a root from the settings, the edition's folder
 * and a file name, and gives the version of the bundled data. PatchFolder supplies the first two
 * parts, except where editions share a folder. Nothing is cached, so a read follows the present
 * settings and edition.
 */
namespace Larkon.Client;

public sealed partial class GlobalConfig
{
    /// <summary>The version of the data bundles that come with the program.</summary>
    public int DefaultBundleVersion => ServerType switch
    {
        ServerType.CHINA => 10314,
        ServerType.JAPAN or ServerType.JAPAN_TEST => 30314,
        _ => 20314,
    };

    /// <summary>
    /// For JAPAN with IsTessel this is the Japanese root followed by
    /// "patch/vem_patch/Live/AppVersion.txt".
    /// </summary>
    public string AppVersionUrl => PatchFolder + VersionFile;

    public string KXNoticeUrl => PatchFolder + "KXNotices/KXNotice.txt";

    /// <summary>The live Japanese editions share one help text.</summary>
    public string KXHelpUrl =>
        (ServerType == ServerType.JAPAN ? Settings.Patch.Japan + "patch/vem_patch/Live/" : PatchFolder) + "KXNotices/KXHelp.txt";

    /// <summary>The web address of the folder with the game modes' data tables. The stage server uses that of the live one.</summary>
    public string TextDataUrl => ServerType switch
    {
        ServerType.FERRA => Settings.Patch.Main + "larkon/patch/TextDataBundle_Kor_Mobile/",
        ServerType.TOLMI or ServerType.FERRA_TEST => PatchFolder + "TextDataBundle_Kor_Mobile/",
        ServerType.FERRA_MOBILE or ServerType.FERRA_MOBILE_Test => PatchFolder + "TextDataBundle_Kor_S/",
        ServerType.JAPAN or ServerType.JAPAN_TEST => PatchFolder + "TextDataBundle_Jap_Web/",
        _ => PatchFolder + "TextDataBundle_Kor_Web/",
    };

    /// <summary>
    /// The parts are joined as they are, so roots and folders must end with a slash. LOCAL, CHINA,
    /// TOLMI_VEL_S and DEFAULT take the fallback root itself, with no folder added.
    /// </summary>
    string PatchFolder => ServerType switch
    {
        ServerType.TOLMI => Settings.Patch.Main + "larkon/debug/patch/",
        ServerType.FERRA => Settings.Patch.Main + (IsFerraStageServer ? "larkon/stage/patch/" : "larkon/patch/"),
        ServerType.FERRA_TEST => Settings.Patch.Main + "larkon/test/patch/",
        ServerType.FERRA_MOBILE => Settings.Patch.Main + "larmobile/patch/",
        ServerType.FERRA_MOBILE_Test => Settings.Patch.Main + "larmobile/test/patch/",
        ServerType.JAPAN => Settings.Patch.Japan + JapaneseFolder + "Live/",
        ServerType.JAPAN_TEST => Settings.Patch.Japan + JapaneseFolder + "Test/",
        _ => Settings.Patch.Fallback,
    };

    string JapaneseFolder => IsTessel ? "patch/vem_patch/" : "patch/vem_brevikpatch/";

    /// <summary>
    /// The shop counts only in the two phone editions. Its number isn't checked when the
    /// configuration is read, so an undefined one ends in the last arm.
    /// </summary>
    string VersionFile => ServerType is not (ServerType.FERRA_MOBILE or ServerType.FERRA_MOBILE_Test) ? "AppVersion.txt" : StoreType switch
    {
        StoreType.GOOGLE => "GoogleAppVersion.txt",
        StoreType.TSTORE => "TStoreAppVersion.txt",
        StoreType.NSTORE => "NStoreAppVersion.txt",
        _ => "AppVersion.txt",
    };
}
