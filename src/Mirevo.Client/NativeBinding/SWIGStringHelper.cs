using System.Runtime.InteropServices;

namespace Mirevo.Client.NativeBinding;

/// <summary>Creates the buffers in which a module returns text. The client allocates them, so it can also free them.</summary>
public sealed class SWIGStringHelper
{
    readonly SWIGStringDelegate _stringDelegate = CreateString;

    [UnmanagedFunctionPointer(CallingConvention.Cdecl)]
    [return: MarshalAs(UnmanagedType.LPUTF8Str)]
    public delegate string SWIGStringDelegate([MarshalAs(UnmanagedType.LPUTF8Str)] string cString);

    internal nint Address => Marshal.GetFunctionPointerForDelegate(_stringDelegate);

    static string CreateString(string cString) => cString;
}
