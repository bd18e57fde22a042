using System.Net.Sockets;

namespace Larkon.Shared;

/// <summary>
/// Makes the operating system close connections whose other end has disappeared, for example with a pulled cable. This uses TCP keep-alive, so a
/// program that is only busy isn't affected.
/// </summary>
static class DeadLines
{
    /// <summary>
    /// Seconds without an answer after which a connection is closed. Short interruptions, as when a laptop changes its Wi-Fi, must not close it.
    /// </summary>
    const int MaxSilence = 45;

    const int FirstProbe = 20, ProbeInterval = 5;

    public static void End(Socket socket)
    {
        Set(SocketOptionName.TcpKeepAliveTime, FirstProbe);
        Set(SocketOptionName.TcpKeepAliveInterval, ProbeInterval);
        Set(SocketOptionName.TcpKeepAliveRetryCount, (MaxSilence - FirstProbe) / ProbeInterval);
        socket.SetSocketOption(SocketOptionLevel.Socket, SocketOptionName.KeepAlive, true);
        // Keep-alive doesn't work while sent data is unconfirmed. The timeout for that has a different option on each system.
        var (option, timeout) = OperatingSystem.IsLinux() ? (18, 1000 * MaxSilence) : OperatingSystem.IsMacOS() ? (0x80, MaxSilence) : (5, MaxSilence);
        Try(() => socket.SetRawSocketOption((int)SocketOptionLevel.Tcp, option, BitConverter.GetBytes(timeout)));

        void Set(SocketOptionName name, int value) => Try(() => socket.SetSocketOption(SocketOptionLevel.Tcp, name, value));
    }

    /// <summary>Sets an option. Old systems may not know it, and then notice a lost connection later.</summary>
    static void Try(Action set)
    {
        try
        {
            set();
        }
        catch (SocketException)
        {
        }
    }
}
