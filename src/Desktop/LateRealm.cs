using Larkon.Engine;

namespace Larkon.Desktop;

/// <summary>Starts the server on this machine after the first picture, so that the player doesn't see an empty window meanwhile.</summary>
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

    /// <summary>The start of the server. If it fails, the title screen shows the reason.</summary>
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
