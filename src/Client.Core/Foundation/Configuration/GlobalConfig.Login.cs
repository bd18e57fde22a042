/*
 * Chooses the login server from the edition and the settings: the host by edition, the port from
 * the settings or else by edition.
 */
namespace Larkon.Client;

/// <summary>A login server, by name or address.</summary>
public sealed record LoginServerInfo(string Host, int Port);

public sealed partial class GlobalConfig
{
    const int DefaultLoginPort = 20002;

    /// <summary>
    /// Built anew on each read, so it follows later changes of the settings or edition. A port in
    /// the settings wins for every edition.
    /// </summary>
    public LoginServerInfo LoginServerInfo => new(LoginHost, Settings.LoginPort ?? LoginPort);

    /// <summary>Whether players log in outside of the game: on its web page or platform.</summary>
    public bool IsSkipLoginWindow => ServerType switch
    {
        ServerType.FERRA_MOBILE or ServerType.FERRA_MOBILE_Test => true,
        ServerType.JAPAN or ServerType.JAPAN_TEST => !IsTolmiPhone,
        ServerType.CHINA => IsEditor,
        _ => false,
    };

    int LoginPort => ServerType is ServerType.JAPAN or ServerType.JAPAN_TEST ? IsTessel ? 22002 : 23002 : DefaultLoginPort;

    /// <summary>
    /// The arm for the stage server must stay above the live ones; without the flag, both editions
    /// fall through to those. LOCAL on a phone arrives here as TOLMI, so it gets the test host.
    /// </summary>
    string LoginHost => ServerType switch
    {
        ServerType.TOLMI or ServerType.FERRA_TEST => Settings.Login.Test,
        ServerType.FERRA or ServerType.FERRA_MOBILE when IsFerraStageServer => Settings.Login.Stage,
        ServerType.FERRA => Settings.Login.Live,
        ServerType.FERRA_MOBILE or ServerType.TOLMI_VEL_S => Settings.Login.MobileLive,
        ServerType.FERRA_MOBILE_Test => Settings.Login.MobileTest,
        ServerType.CHINA => isQuorin ? Settings.Login.ChinaQuorin : Settings.Login.China,
        ServerType.JAPAN => Settings.Login.Japan,
        ServerType.JAPAN_TEST => Settings.Login.JapanTest,
        _ => Settings.Login.Local,
    };
}
