using System.Runtime.InteropServices;

namespace Larkon.Shared;

/// <summary>
/// Calls an action when the program is asked to end: by the system, Ctrl+C or a closed terminal. The program then ends itself, and disposes of this
/// when it has saved its data.
/// </summary>
public sealed class EndSignals : IDisposable
{
    readonly ManualResetEventSlim isOver = new();
    readonly PosixSignalRegistration[] registrations;

    public EndSignals(Action end) =>
        registrations = [.. from signal in (PosixSignal[])[PosixSignal.SIGTERM, PosixSignal.SIGINT, PosixSignal.SIGHUP]
            select PosixSignalRegistration.Create(signal, heard =>
            {
                heard.Cancel = true;
                end();
                isOver.Wait(); // Windows ends the program of a closed terminal as soon as this returns.
            })];

    public void Dispose()
    {
        isOver.Set();
        foreach (var registration in registrations)
            registration.Dispose();
    }
}
