using System.Runtime.InteropServices;

namespace Larkon.Desktop;

/// <summary>
/// Without a graphics card pictures lie in the program's own memory. The C library of Linux would keep the room of freed ones for itself,
/// more with every battle; asked to fetch large pieces from the system one by one, it gives them back.
/// </summary>
static unsafe class NativeMemory
{
    public static void GiveBackWhatIsFreed()
    {
        const int piecesOfTheirOwn = -3; // M_MMAP_THRESHOLD
        const int fromSize = 256 << 10;
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libc.so.6", out var library)
            && NativeLibrary.TryGetExport(library, "mallopt", out var option))
            ((delegate* unmanaged[Cdecl]<int, int, int>)option)(piecesOfTheirOwn, fromSize);
    }
}
