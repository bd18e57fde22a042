namespace Larkon.Client;

public sealed partial class GlobalConfig
{
    long nextGuid = 1;

    /// <summary>The platform as reported to the servers. Every desktop system counts as Windows.</summary>
    public HostPlatform Platform { get; set; } = HostPlatform.WindowsPlayer;

    public bool IsEditor => Platform is HostPlatform.WindowsEditor or HostPlatform.MacEditor;

    /// <summary>Whether the game runs on a real phone. <see cref="IsMobile"/> tells whether windows have the phone layout.</summary>
    public bool IsTolmiPhone => Platform is HostPlatform.IPhonePlayer or HostPlatform.AndroidPlayer;

    public bool IsIPhone => Platform == HostPlatform.IPhonePlayer;

    /// <summary>Whether the phone layout is used, on a phone or as a test on a desktop.</summary>
    public bool IsMobile => IsTolmiPhone || IsTestTolmiUI;

    public bool IsDeskTop => !IsTolmiPhone;

    /// <summary>Whether the program runs by itself on a desktop.</summary>
    public bool IsWinClient => Platform is HostPlatform.WindowsPlayer or HostPlatform.MacPlayer;

    /// <summary>An id that is unique until the program ends.</summary>
    public long NewGUID() => nextGuid++;

    public bool IsKoreaServer => ServerType is not (ServerType.CHINA or ServerType.JAPAN or ServerType.JAPAN_TEST or ServerType.DEFAULT);

    public bool IsTestServer =>
        ServerType is ServerType.LOCAL or ServerType.TOLMI or ServerType.FERRA_TEST or ServerType.JAPAN_TEST or ServerType.FERRA_MOBILE_Test;

    /// <summary>Whether the notice to restart the game includes the numbers that came with it.</summary>
    public bool IsGameRestartParam => IsTestServer || ServerType == ServerType.CHINA;
}
