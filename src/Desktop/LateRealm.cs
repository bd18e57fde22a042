namespace Larkon.Desktop;

/// <summary>The server on this machine as the program opens it: after the first picture, so that nobody looks at an empty screen meanwhile.</summary>
sealed class LateRealm : IDisposable
{
    readonly TaskCompletionSource picture = new(TaskCreationOptions.RunContinuationsAsynchronously);

    public LateRealm(DesktopHost host)
    {
        host.Painted += commands =>
        {
            if (!commands.IsEmpty)
                picture.TrySetResult();
        };
        Opening = Open(host);
    }

    public Task<LocalRealm> Opening { get; }

    public void Dispose()
    {
        if (!picture.TrySetCanceled())
            Opening.GetAwaiter().GetResult().Dispose();
    }

    async Task<LocalRealm> Open(DesktopHost host)
    {
        await picture.Task;
        try
        {
            return LocalRealm.Open();
        }
        catch
        {
            host.Quit(); // Whoever disposes this hears why.
            throw;
        }
    }
}
