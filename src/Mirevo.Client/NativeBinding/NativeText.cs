using System.Runtime.InteropServices;

namespace Mirevo.Client.NativeBinding;

/// <summary>A text in native memory, for the duration of one call.</summary>
readonly ref struct NativeText(string? text)
{
    public nint Address { get; } = Marshal.StringToCoTaskMemUTF8(text);

    public void Dispose() => Marshal.FreeCoTaskMem(Address);

    /// <summary>Copies a UTF-16 text. The module keeps the original.</summary>
    public static string? ReadWide(nint text) => Marshal.PtrToStringUni(text);
}
