using System.Buffers.Binary;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Mirevo.Engine;

/// <summary>What other programs can paste, too. Without a window it stays in the game.</summary>
public static unsafe class Clipboard
{
    /// <summary>Where programs don't take PNG, the system makes everything of this.</summary>
    const string Bitmap = "image/bmp", Png = "image/png";

    static string _own = "";

    /// <summary>Stays in its place, because the system reads it when somebody pastes.</summary>
    static byte[] _picture = [];

    public static string Text
    {
        get => Window.Current == null ? _own : SDL_GetClipboardText() ?? "";
        set
        {
            _own = value;
            if (Window.Current != null)
                SDL_SetClipboardText(value);
        }
    }

    /// <summary>A picture as other programs take it. This needs longer than a frame, and any thread can do it.</summary>
    public static byte[] FileOf(Picture shown) => OperatingSystem.IsWindows() ? ToBitmap(shown) : shown.ToPng();

    /// <param name="file">From <see cref="FileOf"/>.</param>
    /// <returns>False if the system has no clipboard.</returns>
    public static bool SetPicture(byte[] file)
    {
        _picture = GC.AllocateUninitializedArray<byte>(file.Length, pinned: true);
        file.CopyTo(_picture, 0);
        return Window.Current == null || SDL_SetClipboardData(&Give, null, 0, [OperatingSystem.IsWindows() ? Bitmap : Png]);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static nint Give(nint user, byte* type, nuint* length)
    {
        *length = (nuint)_picture.Length;
        return Marshal.UnsafeAddrOfPinnedArrayElement(_picture, 0);
    }

    /// <summary>Rows of three bytes a pixel, each filled up to a multiple of four.</summary>
    internal static byte[] ToBitmap(Picture shown)
    {
        const int Head = 54, HeadOfPicture = 40, Bits = 24;
        var row = (shown.Width * 3 + 3) / 4 * 4;
        var file = new byte[Head + row * shown.Height];
        (file[0], file[1]) = ((byte)'B', (byte)'M');
        foreach (var (place, value) in ((int, int)[])[(2, file.Length), (10, Head), (14, HeadOfPicture), (18, shown.Width),
            (22, shown.Height), (26, 1 | Bits << 16), (34, row * shown.Height)])
            BinaryPrimitives.WriteInt32LittleEndian(file.AsSpan(place), value);
        for (var y = 0; y < shown.Height; y++)
            for (var x = 0; x < shown.Width; x++)
            {
                var (color, at) = (shown[x, y], Head + y * row + x * 3);
                (file[at], file[at + 1], file[at + 2]) = (color.B, color.G, color.R);
            }
        return file;
    }
}
