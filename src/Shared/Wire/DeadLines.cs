using System.Net.Sockets;

namespace Larkon.Shared;

/// <summary>
/// Ends connections whose other end has gone without a word: a pulled cable, a closed laptop. The systems at both ends ask each other, so that a
/// program may be busy for as long as it likes.
/// </summary>
static class DeadLines
{
    /// <summary>So many seconds a line may be silent. Somebody may walk from one room to the next with his laptop.</summary>
    const int Patience = 45;

    const int FirstQuestion = 20, NextQuestion = 5;

    public static void End(Socket socket)
    {
        Set(SocketOptionName.TcpKeepAliveTime, FirstQuestion);
        Set(SocketOptionName.TcpKeepAliveInterval, NextQuestion);
        Set(SocketOptionName.TcpKeepAliveRetryCount, (Patience - FirstQuestion) / NextQuestion);
        socket.SetSocketOption(SocketOptionLevel.Socket, SocketOptionName.KeepAlive, true);
        // Nobody asks while something is still on its way. Each system has its own name for how long it tries to get that through.
        var (option, patience) = OperatingSystem.IsLinux() ? (18, 1000 * Patience) : OperatingSystem.IsMacOS() ? (0x80, Patience) : (5, Patience);
        Try(() => socket.SetRawSocketOption((int)SocketOptionLevel.Tcp, option, BitConverter.GetBytes(patience)));

        void Set(SocketOptionName name, int value) => Try(() => socket.SetSocketOption(SocketOptionLevel.Tcp, name, value));
    }

    /// <summary>An old system that knows an option not yet notices a dead line later.</summary>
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
