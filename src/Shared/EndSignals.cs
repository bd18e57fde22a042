using System.Runtime.InteropServices;

namespace Larkon.Shared;

/// <summary>
/// Hears when somebody wants the program to end: the system, Ctrl+C, or whoever closes its terminal. Until this is disposed, the program goes on and
/// can close its books.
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
                isOver.Wait(); // Windows ends the program of a closed window as soon as this returns.
            })];

    public void Dispose()
    {
        isOver.Set();
        foreach (var registration in registrations)
            registration.Dispose();
    }
}
