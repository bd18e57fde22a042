using System.Text.Json;

namespace Larkon.Client;

/// <summary>The edition and its servers, read from "Configuration/KXConfiguration", and a few values of the session.</summary>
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

    /// <summary>Completed when the game's own server is running. Its address is in <see cref="Settings"/> then.</summary>
    public Task ServerOpening { get; set; } = Task.CompletedTask;

    /// <summary>The version of the program, as sent with requests for servers and patch files.</summary>
    public int ExeVer { get; private set; } = 30304;

    public int SubExeVer { get; set; } = 1;

    /// <summary>Phones use <see cref="ServerType.TOLMI"/> in place of <see cref="ServerType.LOCAL"/>, as they can't reach a local network.</summary>
    public ServerType ServerType
    {
        get => field == ServerType.LOCAL && IsTolmiPhone ? ServerType.TOLMI : field;
        internal set;
    } = ServerType.FERRA_TEST;

    public StoreType StoreType { get; private set; } = StoreType.DEFAULT;

    /// <summary>Whether to use the phone layout on a desktop.</summary>
    public bool IsTestTolmiUI { get; set; }

    /// <summary>Whether the screen has the small size of 1000 x 625.</summary>
    public bool Is1000x625 { get; private set; }

    /// <summary>Whether this is the edition for the Tessel platform.</summary>
    public bool IsTessel { get; internal set; } = true;

    public bool IsExternalServer { get; private set; }

    public bool IsFerraStageServer { get; private set; }

    /// <summary>The rules of the present game server.</summary>
    public ServerMode ServerMode { get; set; }

    public bool IsPKServer => ServerMode.IsCombat();

    /// <summary>Whether the player is changing the game server. The present connection is about to end then.</summary>
    public bool ReqChangeServerState { get; set; }

    public long OriginGameServerID { get; set; }

    public long CurGameServerID { get; set; }

    public string CurGameServerName { get; set; } = "";

    public void ForgetGameServer() => (OriginGameServerID, CurGameServerID, CurGameServerName) = (0, 0, "");

    /// <summary>Reads the values one by one. A wrong value costs only itself and those after it.</summary>
    void Read(string text)
    {
        IsTessel = false; // A mistake in the file must not select the edition of the platform.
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
