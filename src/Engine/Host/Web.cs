namespace Larkon.Engine;

/// <summary>Downloads files. Only http and https are allowed, because addresses may come from downloaded texts.</summary>
public static class Web
{
    const int Largest = 256 << 20;

    static readonly HttpClient Client = new(new SocketsHttpHandler { AutomaticDecompression = System.Net.DecompressionMethods.All })
    {
        Timeout = TimeSpan.FromSeconds(30),
        MaxResponseContentBufferSize = Largest,
    };

    public static bool IsWebAddress(string? address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https";

    /// <summary>Downloads a file. Any failure is logged and gives null.</summary>
    public static async Task<byte[]?> Get(string address)
    {
        try
        {
            if (!IsWebAddress(address))
                throw new HttpRequestException("This is not a web address.");
            return await Client.GetByteArrayAsync(address).ConfigureAwait(false);
        }
        catch (Exception failure) when (failure is HttpRequestException or OperationCanceledException or IOException)
        {
            Log.Warning($"{address} can't be fetched: {failure.Message}");
            return null;
        }
    }
}
