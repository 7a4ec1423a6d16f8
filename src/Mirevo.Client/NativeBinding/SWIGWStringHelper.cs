using System.Runtime.InteropServices;

namespace Mirevo.Client.NativeBinding;

/// <summary>As <see cref="SWIGStringHelper"/>, for a module that holds its text in 16-bit units.</summary>
public sealed class SWIGWStringHelper
{
    readonly SWIGWStringDelegate wStringDelegate = CreateWString;

    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    [return: MarshalAs(UnmanagedType.LPUTF8Str)]
    public delegate string? SWIGWStringDelegate(nint cString);

    internal nint Address => Marshal.GetFunctionPointerForDelegate(wStringDelegate);

    static string? CreateWString(nint cString) => NativeText.ReadWide(cString);
}
