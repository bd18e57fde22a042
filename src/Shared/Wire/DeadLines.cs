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
    const int Patience = 45;

    const int FirstQuestion = 20, NextQuestion = 5;

    public static void End(Socket socket)
    {
        Set(SocketOptionName.TcpKeepAliveTime, FirstQuestion);
        Set(SocketOptionName.TcpKeepAliveInterval, NextQuestion);
        Set(SocketOptionName.TcpKeepAliveRetryCount, (Patience - FirstQuestion) / NextQuestion);
        socket.SetSocketOption(SocketOptionLevel.Socket, SocketOptionName.KeepAlive, true);
        // Keep-alive doesn't work while sent data is unconfirmed. The timeout for that has a different option on each system.
        var (option, patience) = OperatingSystem.IsLinux() ? (18, 1000 * Patience) : OperatingSystem.IsMacOS() ? (0x80, Patience) : (5, Patience);
        Try(() => socket.SetRawSocketOption((int)SocketOptionLevel.Tcp, option, BitConverter.GetBytes(patience)));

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
