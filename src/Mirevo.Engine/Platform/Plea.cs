using static SDL.SDL3;

namespace Mirevo.Engine;

/// <summary>Says why the game can't begin, before there is a window for it.</summary>
public static class Plea
{
    public static unsafe void Show(string text)
    {
        Terminal.Join();
        Console.Error.WriteLine(text);
        if (OperatingSystem.IsWindows()) // for who has clicked
            SDL_ShowSimpleMessageBox(SDL.SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, "Mirevo", text, null);
    }
}
