using System.Runtime.InteropServices;

namespace Mirevo.Engine;

/// <summary>
/// The X library ends a program at its first fault, such as a graphics driver that is missing, before the game can say a word.
/// Here it goes on: SDL notices what failed.
/// </summary>
static unsafe class XFaults
{
    public static void Survive()
    {
        if (!NativeLibrary.TryLoad("libX11.so.6", out var library))
            return;
        var setHandler = (delegate* unmanaged<delegate* unmanaged<nint, nint, int>,
            nint>)NativeLibrary.GetExport(library, "XSetErrorHandler");
        setHandler(&GoOn);
    }

    [UnmanagedCallersOnly]
    static int GoOn(nint display, nint fault) => 0;
}
