using System.Buffers.Text;
using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace Mirevo.Engine;

/// <summary>What this program has in memory. Asked often, so where the system tells it in a file, that stays open.</summary>
static partial class ResidentMemory
{
    /// <summary>A setting of <see cref="mallopt"/>: from how many bytes on a block is handed back as soon as it is freed.</summary>
    const int LargeBlock = -3;

    /// <summary>Pages in all, then those in memory.</summary>
    const string Pages = "/proc/self/statm";

    static readonly SafeFileHandle? _pages = File.Exists(Pages) ? File.OpenHandle(Pages) : null;

    public static long Bytes
    {
        get
        {
            if (_pages == null)
                return Environment.WorkingSet;
            Span<byte> text = stackalloc byte[128];
            text = text[..RandomAccess.Read(_pages, text, 0)];
            return Utf8Parser.TryParse(text[(text.IndexOf((byte)' ') + 1)..], out long count, out _)
                ? count * Environment.SystemPageSize : 0;
        }
    }

    /// <summary>
    /// Lets large blocks leave the program when they are freed. Without a graphics card all pictures are drawn in them, and the system
    /// would keep more and more for the next ones.
    /// </summary>
    public static void KeepSmall()
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            mallopt(LargeBlock, 1 << 20);
        }
        catch (EntryPointNotFoundException)
        {
            // not every Linux has it
        }
    }

    /// <summary>Gives back to the system what nobody uses any more.</summary>
    public static void Shrink()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            malloc_trim(0); // without it, what drivers and compilers have freed stays with the program
        }
        catch (EntryPointNotFoundException)
        {
            // not every Linux has it
        }
    }

    [LibraryImport("libc")]
    private static partial int malloc_trim(nint kept);

    [LibraryImport("libc")]
    private static partial int mallopt(int setting, int value);
}
