using System.Runtime.InteropServices;

namespace Mirevo.Client.NativeBinding;

/// <summary>A text as a module reads it, for the length of one call.</summary>
readonly ref struct NativeText(string? text)
{
    public nint Address { get; } = Marshal.StringToCoTaskMemUTF8(text);

    public void Dispose() => Marshal.FreeCoTaskMem(Address);

    /// <summary>Copies a text of 16-bit units, which stays the module's.</summary>
    public static string? ReadWide(nint text) => Marshal.PtrToStringUni(text);
}
