using System.Buffers.Text;
using Microsoft.Win32.SafeHandles;

namespace Mirevo.Engine;

/// <summary>What this program has in memory. Asked often, so where the system tells it in a file, that stays open.</summary>
static class ResidentMemory
{
    /// <summary>Pages in all, then those in memory.</summary>
    const string Pages = "/proc/self/statm";

    static readonly SafeFileHandle? pages = File.Exists(Pages) ? File.OpenHandle(Pages) : null;

    public static long Bytes
    {
        get
        {
            if (pages == null)
                return Environment.WorkingSet;
            Span<byte> text = stackalloc byte[128];
            text = text[..RandomAccess.Read(pages, text, 0)];
            return Utf8Parser.TryParse(text[(text.IndexOf((byte)' ') + 1)..], out long count, out _)
                ? count * Environment.SystemPageSize : 0;
        }
    }
}
