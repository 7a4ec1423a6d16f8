/*
 * Lets a module hand over UTF-16 text: the callback reads it, and the marshaller returns it as a
 * newly allocated UTF-8 copy.
 */
using System.Runtime.InteropServices;

namespace Mirevo.Client.NativeBinding;

/// <summary>Like <see cref="SWIGStringHelper"/>, for modules that use UTF-16.</summary>
public sealed class SWIGWStringHelper
{
    /// <summary>
    /// Held in a field because the module keeps only its address.
    /// </summary>
    readonly SWIGWStringDelegate _wStringDelegate = CreateWString;

    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    [return: MarshalAs(UnmanagedType.LPUTF8Str)]
    public delegate string? SWIGWStringDelegate(nint cString);

    internal nint Address => Marshal.GetFunctionPointerForDelegate(_wStringDelegate);

    static string? CreateWString(nint cString) => NativeText.ReadWide(cString);
}
