namespace Larkon.Client;

/// <summary>The edition of the game. Login, servers and folders depend on it.</summary>
public enum ServerType
{
    /// <summary>For development, with a server on the local network.</summary>
    LOCAL,
    /// <summary>The developer's own channel.</summary>
    TOLMI,
    /// <summary>The web portal.</summary>
    FERRA,
    FERRA_TEST,
    CHINA,
    JAPAN,
    JAPAN_TEST,
    /// <summary>The portal's phone edition.</summary>
    FERRA_MOBILE,
    FERRA_MOBILE_Test,
    /// <summary>Another group of the developer's own servers.</summary>
    TOLMI_VEL_S,
    /// <summary>No edition chosen.</summary>
    DEFAULT,
}

/// <summary>The shop that a phone edition is published in.</summary>
public enum StoreType { GOOGLE, TSTORE, NSTORE, DEFAULT }

/// <summary>The platform, with the number that the servers use for it.</summary>
public enum HostPlatform { WindowsPlayer = 1, MacPlayer = 2, WindowsEditor = 3, MacEditor = 4, IPhonePlayer = 8, AndroidPlayer = 11 }
