using Larkon.Engine;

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
        Opening = Open();
    }

    /// <summary>When it fails, the title says why.</summary>
    public Task<LocalRealm> Opening { get; }

    public void Dispose()
    {
        if (picture.TrySetCanceled())
            return;
        ((IAsyncResult)Opening).AsyncWaitHandle.WaitOne();
        if (Opening.IsCompletedSuccessfully)
            Opening.Result.Dispose();
    }

    async Task<LocalRealm> Open()
    {
        await picture.Task;
        try
        {
            return LocalRealm.Open();
        }
        catch (Exception failure)
        {
            Log.Exception(failure, "The realm cannot open");
            throw;
        }
    }
}
