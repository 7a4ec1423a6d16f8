using static SDL.SDL3;

namespace Mirevo.Engine;

/// <summary>Text that other programs see, too. Without a window it stays in the game.</summary>
public static class Clipboard
{
    static string own = "";

    public static string Text
    {
        get => Window.Current == null ? own : SDL_GetClipboardText() ?? "";
        set
        {
            own = value;
            if (Window.Current != null) SDL_SetClipboardText(value);
        }
    }
}
