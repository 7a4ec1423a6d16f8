using System.Runtime.InteropServices;
using System.Text;

namespace Mirevo.BattleCore.Native;

/// <summary>A text as the other side reads it, for the length of one call.</summary>
readonly unsafe ref struct NativeText(string? text)
{
    public nint Address { get; } = Marshal.StringToCoTaskMemUTF8(text);

    public void Dispose() => Marshal.FreeCoTaskMem(Address);

    public static string? Read(nint text) => Marshal.PtrToStringUTF8(text);

    public static string? ReadWide(nint text) => Marshal.PtrToStringUni(text);

    /// <summary>Text fields of records are vectors of UTF-8 without an end mark.</summary>
    public static string Read(NativeList<byte>* field) => Encoding.UTF8.GetString(field->Items);

    public static void Write(NativeList<byte>* field, nint text) => Write(field, Read(text));

    public static void Write(NativeList<byte>* field, string? text)
    {
        NativeType.Text.Clear(field);
        field->AddRange(Encoding.UTF8.GetBytes(text ?? ""));
    }
}
