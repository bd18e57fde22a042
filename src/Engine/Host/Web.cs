namespace Larkon.Engine;

/// <summary>Files from web servers. Only http and https are spoken, whatever a downloaded text says.</summary>
public sealed class Web
{
    const int Largest = 256 << 20;

    static readonly HttpClient Client = new(new SocketsHttpHandler { AutomaticDecompression = System.Net.DecompressionMethods.All })
    {
        Timeout = TimeSpan.FromSeconds(30),
        MaxResponseContentBufferSize = Largest,
    };

    int pending;

    public static Web Instance => Singleton<Web>.Instance;

    /// <summary>How many files are on their way.</summary>
    public int Pending => Volatile.Read(ref pending);

    public static bool IsWebAddress(string? address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https";

    /// <summary>Fetches a file. A failure of any kind gives none, and is logged.</summary>
    public async Task<byte[]?> Get(string address)
    {
        Interlocked.Increment(ref pending);
        try
        {
            if (!IsWebAddress(address))
                throw new HttpRequestException("This is no web address.");
            return await Client.GetByteArrayAsync(address).ConfigureAwait(false);
        }
        catch (Exception failure) when (failure is HttpRequestException or OperationCanceledException or IOException)
        {
            Log.Error($"{address} can't be fetched: {failure.Message}");
            return null;
        }
        finally
        {
            Interlocked.Decrement(ref pending);
        }
    }
}
