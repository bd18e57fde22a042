using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Larkon.Realm;

/// <summary>Serves files to clients over HTTP: one GET request for each connection.</summary>
/// <param name="patience">The time limit for a request and its answer.</param>
/// <param name="file">Returns the content for a path; null if there is none.</param>
sealed class PatchServer(IPEndPoint place, TimeSpan patience, Func<string, byte[]?> file) : IDisposable
{
    const int LongestRequest = 8192;

    /// <summary>The most connections that can be open.</summary>
    const int MostConnections = 200;

    static readonly TimeSpan Rest = TimeSpan.FromMilliseconds(10);

    readonly TcpListener listener = new(place);

    /// <summary>The connections, the oldest first. Those that have been answered are removed when the next one comes.</summary>
    readonly List<(TcpClient Client, IPAddress Address, Task Answer)> connections = [];

    public int Port => ((IPEndPoint)listener.LocalEndpoint).Port;

    public void Start()
    {
        listener.Start();
        _ = Listen();
    }

    public void Dispose() => listener.Dispose();

    async Task Listen()
    {
        while (true)
        {
            try
            {
                var client = await listener.AcceptTcpClientAsync().ConfigureAwait(false);
                MakeRoom();
                connections.Add((client, ((IPEndPoint)client.Client.RemoteEndPoint!).Address, Answer(client)));
            }
            catch (SocketException) when (listener.Server.IsBound)
            {
                // The client has already gone, or there are too many connections.
                await Task.Delay(Rest).ConfigureAwait(false);
            }
            catch (Exception ending) when (ending is SocketException or ObjectDisposedException or InvalidOperationException)
            {
                return;
            }
        }
    }

    /// <summary>If there are too many connections, the machine with the most of them loses its oldest one, so that others still get their files.</summary>
    void MakeRoom()
    {
        connections.RemoveAll(one => one.Answer.IsCompleted);
        if (connections.Count < MostConnections)
            return;
        var oldest = connections.GroupBy(one => one.Address).MaxBy(group => group.Count())!.First();
        oldest.Client.Dispose();
        connections.Remove(oldest);
    }

    async Task Answer(TcpClient client)
    {
        try
        {
            using var connection = client;
            using var clock = new CancellationTokenSource(patience);
            var stream = connection.GetStream();
            var request = (await ReadHead(stream, clock.Token).ConfigureAwait(false)).Split(' ', '\r');
            var (status, content) = request is ["GET", var path, ..]
                ? file(Uri.UnescapeDataString(path.Split('?')[0])) is { } found ? ("200 OK", found) : ("404 Not Found", [])
                : ("400 Bad Request", Array.Empty<byte>());
            var head = $"HTTP/1.1 {status}\r\nContent-Length: {content.Length}\r\nConnection: close\r\n\r\n";
            await stream.WriteAsync(Encoding.ASCII.GetBytes(head), clock.Token).ConfigureAwait(false);
            await stream.WriteAsync(content, clock.Token).ConfigureAwait(false);
        }
        catch (Exception failure) when (failure is IOException or SocketException or OperationCanceledException or ObjectDisposedException)
        {
            // The client has gone, or took too long.
        }
    }

    static async Task<string> ReadHead(NetworkStream stream, CancellationToken stop)
    {
        var bytes = new byte[LongestRequest];
        for (var length = 0; length < bytes.Length;)
        {
            var count = await stream.ReadAsync(bytes.AsMemory(length), stop).ConfigureAwait(false);
            length += count;
            if (count == 0 || bytes.AsSpan(0, length).IndexOf("\r\n\r\n"u8) >= 0)
                return Encoding.ASCII.GetString(bytes, 0, length);
        }
        return "";
    }
}
