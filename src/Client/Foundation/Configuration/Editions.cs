namespace Larkon.Client;

/// <summary>The edition, which decides over login, servers and folders.</summary>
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
    /// <summary>One more group of servers of the developer's channel.</summary>
    TOLMI_VEL_S,
    /// <summary>No edition chosen.</summary>
    DEFAULT,
}

/// <summary>The shop that a phone edition is published in.</summary>
public enum StoreType { GOOGLE, TSTORE, NSTORE, DEFAULT }

/// <summary>What the program runs on, with the number that the servers know it by.</summary>
public enum HostPlatform { WindowsPlayer = 1, MacPlayer = 2, WindowsEditor = 3, MacEditor = 4, IPhonePlayer = 8, AndroidPlayer = 11 }
