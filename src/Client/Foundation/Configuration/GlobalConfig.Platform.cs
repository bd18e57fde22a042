namespace Larkon.Client;

public sealed partial class GlobalConfig
{
    long nextGuid = 1;

    /// <summary>What the program says it runs on: every desktop system counts as Windows.</summary>
    public HostPlatform Platform { get; set; } = HostPlatform.WindowsPlayer;

    public bool IsEditor => Platform is HostPlatform.WindowsEditor or HostPlatform.MacEditor;

    /// <summary>A real phone. Whether windows are laid out for one says <see cref="IsMobile"/>.</summary>
    public bool IsTolmiPhone => Platform is HostPlatform.IPhonePlayer or HostPlatform.AndroidPlayer;

    public bool IsIPhone => Platform == HostPlatform.IPhonePlayer;

    /// <summary>The phone layout, on a phone or on a desktop that was asked for it.</summary>
    public bool IsMobile => IsTolmiPhone || IsTestTolmiUI;

    public bool IsDeskTop => !IsTolmiPhone;

    /// <summary>The program stands on its own on a desktop.</summary>
    public bool IsWinClient => Platform is HostPlatform.WindowsPlayer or HostPlatform.MacPlayer;

    /// <summary>An id that nothing else in this run has.</summary>
    public long NewGUID() => nextGuid++;

    public bool IsKoreaServer => ServerType is not (ServerType.CHINA or ServerType.JAPAN or ServerType.JAPAN_TEST or ServerType.DEFAULT);

    public bool IsTestServer =>
        ServerType is ServerType.LOCAL or ServerType.TOLMI or ServerType.FERRA_TEST or ServerType.JAPAN_TEST or ServerType.FERRA_MOBILE_Test;

    /// <summary>The notice that the game must be started again shows the numbers that came with it.</summary>
    public bool IsGameRestartParam => IsTestServer || ServerType == ServerType.CHINA;
}
