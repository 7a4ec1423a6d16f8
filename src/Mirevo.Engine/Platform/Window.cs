using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Mirevo.Engine;

/// <summary>The game's one native window with its OpenGL context. Main thread only.</summary>
public sealed unsafe partial class Window : IDisposable
{
    /// <summary>Below this nobody can read the texts. In units of the desktop. A window that opens smaller keeps its size.</summary>
    const int SmallestWidth = 640, SmallestHeight = 360;

    const string NoOpenGl = "The game needs OpenGL 3.3, which this machine does not offer";

    readonly SDL_Window* _window;
    readonly SDL_GLContextState* _context;

    /// <param name="width">In units of the desktop: on a display set to 200 % the window gets twice as many pixels.</param>
    /// <param name="visible">A hidden window draws just as well, for pictures and tests.</param>
    public Window(string title, int width, int height, bool visible = true)
    {
        if (Current != null)
            throw new InvalidOperationException("There is one window already.");
        SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition"u8); // text fields show it; the list of choices stays the system's
        if (OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") is null or "")
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "x11"u8); // Wayland can't be there, and its library would complain
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new NoDisplayException($"No display was found ({SDL_GetError()}).");

        if (SDL_GetCurrentVideoDriver() == "x11")
            XFaults.Survive();
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_FLAGS, SDL_GL_CONTEXT_FORWARD_COMPATIBLE_FLAG); // macOS gives no other
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 24);

        var scale = SDL_GetDisplayContentScale(SDL_GetPrimaryDisplay()) is var found and > 0 ? found : 1;
        var flags = SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE
            | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        if (!visible)
            flags |= SDL_WindowFlags.SDL_WINDOW_HIDDEN;
        _window = SDL_CreateWindow(title, (int)(width * scale), (int)(height * scale), flags);
        if (_window == null)
            throw Failed(SDL_GL_LoadLibrary((byte*)null) ? "No window could be opened" : NoOpenGl);
        SDL_SetWindowMinimumSize(_window, (int)(Math.Min(width, SmallestWidth) * scale), (int)(Math.Min(height, SmallestHeight) * scale));
        _context = SDL_GL_CreateContext(_window);
        if (_context == null)
            throw Failed(NoOpenGl);
        WaitForScreen(true);

        Gpu.Open(GL.GetApi(name => SDL_GL_GetProcAddress(name)));
        Current = this;
        Input.Source = TakeEvents;
        Measure();
        Frame.On(FrameStep.Input, Relief.BeginFrame);
        Frame.On(FrameStep.Drawing, CameraLoop.DrawIfDue);
        Frame.On(FrameStep.Swap, Show);
        Frame.On(FrameStep.Cleaning, Relief.EndFrame);
    }

    internal static Window? Current { get; private set; }

    /// <summary>The player is at the game, not in another program.</summary>
    public static bool HasFocus { get; private set; } = true;

    /// <summary>Lets the game's entry on the desktop blink until the player comes.</summary>
    public static void CallPlayer()
    {
        if (Current != null)
            SDL_FlashWindow(Current._window, SDL_FlashOperation.SDL_FLASH_UNTIL_FOCUSED);
    }

    /// <summary>The player closed it, or the program wants to end.</summary>
    public bool CloseAsked { get; set; }

    public bool IsMinimised { get; private set; }

    /// <summary>On the whole screen, without changing its resolution. The system's own button changes it too.</summary>
    public bool IsFullScreen
    {
        get => (SDL_GetWindowFlags(_window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0;
        set => SDL_SetWindowFullscreen(_window, value);
    }

    /// <summary>
    /// More than one saves time where hardly anybody looks, as in tests. Whoever takes a picture gets one of that moment all the same.
    /// </summary>
    public static int FramesPerPicture
    {
        get => CameraLoop.FramesPerPicture;
        set => CameraLoop.FramesPerPicture = value;
    }

    /// <summary>False draws as fast as it can, for measuring.</summary>
    public static void WaitForScreen(bool wait) => SDL_GL_SetSwapInterval(wait ? 1 : 0);

    /// <param name="width">In units of the desktop. The system may give it another size.</param>
    public void Resize(int width, int height) => SDL_SetWindowSize(_window, width, height);

    public void Dispose()
    {
        Frame.Off(FrameStep.Input, Relief.BeginFrame);
        Frame.Off(FrameStep.Drawing, CameraLoop.DrawIfDue);
        Frame.Off(FrameStep.Swap, Show);
        Frame.Off(FrameStep.Cleaning, Relief.EndFrame);
        Input.Source = null;
        Current = null;
        Gpu.Close();
        CloseNative();
    }

    internal void OpenKeyboard() => SDL_StartTextInput(_window);

    internal void CloseKeyboard() => SDL_StopTextInput(_window);

    internal void PlaceKeyboard(Rect field, float caret)
    {
        var density = SDL_GetWindowPixelDensity(_window);
        var area = new SDL_Rect
        {
            x = (int)(field.X / density), y = (int)((Screen.Height - field.Top) / density),
            w = (int)(field.Width / density), h = (int)(field.Height / density),
        };
        SDL_SetTextInputArea(_window, &area, (int)((caret - field.X) / density));
    }

    void Show()
    {
        if (Gpu.IsOpen && CameraLoop.HasDrawn)
            SDL_GL_SwapWindow(_window);
    }

    void Measure()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(_window, &width, &height);
        if (width <= 0 || height <= 0)
            return; // minimised, on some systems
        Screen.Resize(width, height);
    }

    NoDisplayException Failed(string sentence)
    {
        var failed = new NoDisplayException($"{sentence} ({SDL_GetError()}).");
        CloseNative();
        return failed;
    }

    void CloseNative()
    {
        if (_context != null)
            SDL_GL_DestroyContext(_context);
        if (_window != null)
            SDL_DestroyWindow(_window);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }
}
