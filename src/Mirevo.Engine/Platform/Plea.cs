using System.Runtime.InteropServices;

namespace Mirevo.Engine;

/// <summary>Says why the game can't begin, before there is a window for it.</summary>
public static partial class Plea
{
    /// <summary>A game in full screen would hide it.</summary>
    const uint ErrorInFront = 0x10 | 0x10000 | 0x40000;

    public static void Show(string text)
    {
        Terminal.Join();
        Console.Error.WriteLine(text);
        if (OperatingSystem.IsWindows()) // for who has clicked; the system's own box, as a library of the game may be what is missing
            MessageBox(0, text, "Mirevo", ErrorInFront);
    }

    [LibraryImport("user32.dll", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBox(nint owner, string text, string title, uint kind);
}
