using static SDL.SDL3;

namespace Mirevo.Engine;

/// <summary>What the game is seen on. Without a window it has the size that everything is designed for.</summary>
public static class Screen
{
    static int _magnified = 1;

    /// <summary>In pixels, never in units of the desktop.</summary>
    public static int Width { get; private set; } = 1334;

    public static int Height { get; private set; } = 750;

    /// <summary>Called at once when the window has another size.</summary>
    public static readonly Signal Resized = new();

    public static bool IsLandscape => Width >= Height;

    /// <summary>Seconds without input until the system may darken the screen; −1 never.</summary>
    public static int SleepTimeout
    {
        get;
        set
        {
            field = value;
            if (Window.Current == null)
                return;
            if (value < 0)
                SDL_DisableScreenSaver();
            else
                SDL_EnableScreenSaver();
        }
    } = 120;

    /// <summary>
    /// Height of the 3D picture that the player's settings ask for; 0 follows the window. The window itself never changes.
    /// </summary>
    public static int SceneHeight { get; private set; }

    /// <summary>
    /// The game's settings speak of a screen resolution. Here it only makes the 3D picture coarser, where no graphics card draws it.
    /// </summary>
    public static void SetResolution(int width, int height) => SceneHeight = Math.Max(0, Math.Min(width, height));

    /// <summary>
    /// What the player sees, top row last. Only valid after drawing: in an end-of-frame routine or <see cref="FrameStep.Captures"/>.
    /// </summary>
    public static Picture Capture()
    {
        if (!Gpu.IsOpen)
            return new Picture(Width, Height);
        CameraLoop.Draw();
        return Gpu.ReadScreen(Width, Height);
    }

    /// <summary>
    /// Draws each pixel of the window as a square of pixels, for pictures larger than the screen. Nobody sees that: the window keeps its
    /// last picture until the next call with 1.
    /// </summary>
    public static void Magnify(int times)
    {
        if (!Gpu.IsOpen || times == _magnified)
            return;
        var (width, height) = (Width / _magnified, Height / _magnified);
        _magnified = times;
        Target.StandIn.DestroyNow();
        Target.StandIn = times > 1 ? new Target(width * times, height * times) { Name = "screen" } : null;
        Resize(width * times, height * times);
    }

    internal static void Resize(int width, int height)
    {
        if (width == Width && height == Height)
            return;
        (Width, Height) = (width, height);
        Resized.Invoke();
    }
}
