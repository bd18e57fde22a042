using System.Text.Json;

namespace Larkon.Client;

/// <summary>
/// Which edition this is and where its servers are, from the file "Configuration/KXConfiguration"; and the few values of the
/// session that everybody asks for.
/// </summary>
public sealed partial class GlobalConfig
{
    const string Path = "Configuration/KXConfiguration";

    bool isQuorin;

    public GlobalConfig()
    {
        var assets = Game.Current.Assets;
        Settings = Settings.Read(assets);
        if (assets.Text(Path) is { } text)
            Read(text);
        if (Is1000x625)
            MainScreenController.Instance.SetResolution(1000, 625);
    }

    public static GlobalConfig Instance => Singleton<GlobalConfig>.Instance;

    public Settings Settings { get; set; }

    /// <summary>Runs while the server itself still opens; its address stands in <see cref="Settings"/> afterwards.</summary>
    public Task ServerOpening { get; set; } = Task.CompletedTask;

    /// <summary>The version of the program, which servers and patch files are asked with.</summary>
    public int ExeVer { get; private set; } = 30304;

    public int SubExeVer { get; set; } = 1;

    /// <summary>On a phone there is no local network to develop on.</summary>
    public ServerType ServerType
    {
        get => field == ServerType.LOCAL && IsTolmiPhone ? ServerType.TOLMI : field;
        internal set;
    } = ServerType.FERRA_TEST;

    public StoreType StoreType { get; private set; } = StoreType.DEFAULT;

    /// <summary>Shows the phone layout on a desktop.</summary>
    public bool IsTestTolmiUI { get; set; }

    /// <summary>The small screen of 1000 x 625.</summary>
    public bool Is1000x625 { get; private set; }

    /// <summary>The edition for the Tessel platform.</summary>
    public bool IsTessel { get; internal set; } = true;

    public bool IsExternalServer { get; private set; }

    public bool IsFerraStageServer { get; private set; }

    /// <summary>The rules of the game server that the player is on.</summary>
    public ServerMode ServerMode { get; set; }

    public bool IsPKServer => ServerMode.IsCombat();

    /// <summary>The player asked to move to another game server, and the present connection is about to end.</summary>
    public bool ReqChangeServerState { get; set; }

    /// <summary>The game server that the player logged in to first.</summary>
    public long OriginGameServerID { get; set; }

    public long CurGameServerID { get; set; }

    public string CurGameServerName { get; set; } = "";

    public void ForgetGameServer() => (OriginGameServerID, CurGameServerID, CurGameServerName) = (0, 0, "");

    /// <summary>Takes over one value after the other, so that a broken one costs only itself and those after it.</summary>
    void Read(string text)
    {
        IsTessel = false; // No slip makes this the edition of a platform.
        try
        {
            using var file = JsonDocument.Parse(text);
            var values = file.RootElement;
            ExeVer = values.GetProperty("EXEVER").GetInt32();
            var edition = (ServerType)values.GetProperty("SERVERTYPE").GetInt32();
            if (Enum.IsDefined(edition))
                ServerType = edition;
            else
                Log.Error($"{Path}: there is no \"SERVERTYPE\" {(int)edition}, it stays {(int)ServerType}.");
            IsTestTolmiUI = values.GetProperty("TESTTOLMIUI").GetBoolean();
            isQuorin = values.GetProperty("QUORIN").GetBoolean();
            Is1000x625 = values.GetProperty("RESOLUTION").GetBoolean();
            StoreType = (StoreType)values.GetProperty("STORETYPE").GetInt32();
            IsTessel = values.GetProperty("TESSEL").GetBoolean();
            IsExternalServer = values.GetProperty("EXTERNAL").GetBoolean();
            IsFerraStageServer = values.GetProperty("STAGE").GetBoolean();
        }
        catch (Exception failure) when (failure is JsonException or InvalidOperationException or FormatException or KeyNotFoundException)
        {
            Log.Error($"{Path}: {failure.Message}");
        }
    }
}
