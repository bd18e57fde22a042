using System.Runtime.InteropServices;

namespace Larkon.Desktop;

/// <summary>
/// Without a graphics card, pictures are in the program's own memory. The C library of Linux would keep the memory of freed ones, more with every battle. If it
/// has to request large blocks from the system one by one, it returns them.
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
