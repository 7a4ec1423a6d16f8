using System.Runtime.InteropServices;
using SDL;

namespace Mirevo.Engine.Tests;

/// <summary>What the system tells a window, as SDL hands it on.</summary>
[Collection(nameof(Game))]
public unsafe class WindowTests
{
    [Fact]
    public void MinimisingPausesAndFocusLetsGoOfKeys() => Display.Run(() =>
    {
        using var game = new Game();
        var listener = new Node("listener").Add<Listener>();
        Push(SDL_EventType.SDL_EVENT_KEY_DOWN, (ref SDL_Event news) => (news.key.key, news.key.down) = (SDL_Keycode.SDLK_SPACE, true));
        game.Run();
        Assert.True(Input.IsHeld(KeyCode.Space));

        Push(SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST);
        Push(SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED);
        game.Run(2);
        Assert.False(Input.IsHeld(KeyCode.Space));
        Assert.True(Window.Current!.IsMinimised);
        Push(SDL_EventType.SDL_EVENT_WINDOW_RESTORED);
        Push(SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED);
        game.Run();
        Assert.False(Window.Current.IsMinimised);
        Assert.Equal("focus False, pause True, pause False, focus True", string.Join(", ", listener.Heard));
    });

    [Fact]
    public void FingersAreTouchesWithSmallNumbers() => Display.Run(() =>
    {
        using var game = new Game();
        Finger(SDL_EventType.SDL_EVENT_FINGER_DOWN, 9_000_000_001, .25f, .5f);
        Finger(SDL_EventType.SDL_EVENT_FINGER_DOWN, 9_000_000_002, .75f, .5f);
        Push(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, (ref SDL_Event news) => // the same finger once more, as a mouse
            (news.button.which, news.button.button, news.button.down) = (SDL3.SDL_TOUCH_MOUSEID, 1, true));
        game.Run();
        Assert.Equal([(Touch.FirstFinger, Screen.Width / 4f), (Touch.FirstFinger + 1, Screen.Width * 3 / 4f)],
            Input.Touches.Select(touch => (touch.Id, touch.Position.X)));

        Finger(SDL_EventType.SDL_EVENT_FINGER_UP, 9_000_000_001, .25f, .25f);
        Finger(SDL_EventType.SDL_EVENT_FINGER_UP, 9_000_000_002, .75f, .5f);
        game.Run(2);
        Assert.Empty(Input.Touches);
    });

    [Fact]
    public void InputMethodsCountCharactersNotUnits() => Display.Run(() =>
    {
        using var game = new Game();
        var field = new RectNode("field", new RectNode("canvas")).Add<InputField>();
        field.TextControl = new RectNode("text", field.Node).Add<Text>();
        field.Focus();
        var (composed, chosen) = (Marshal.StringToCoTaskMemUTF8("𠮷野"), Marshal.StringToCoTaskMemUTF8("𠮷野家"));
        Push(SDL_EventType.SDL_EVENT_TEXT_EDITING, (ref SDL_Event news) =>
        {
            news.edit.text = (byte*)composed;
            news.edit.start = 1;
        });
        game.Run();
        Assert.Equal(("", "𠮷野"), (field.Text, field.TextControl.Content));
        Push(SDL_EventType.SDL_EVENT_TEXT_INPUT, (ref SDL_Event news) => news.text.text = (byte*)chosen);
        game.Run();
        Assert.Equal(("𠮷野家", 4), (field.Text, field.Caret));
        Marshal.FreeCoTaskMem(composed);
        Marshal.FreeCoTaskMem(chosen);
    });

    delegate void Fill(ref SDL_Event news);

    static void Push(SDL_EventType type, Fill? fill = null)
    {
        var news = default(SDL_Event);
        fill?.Invoke(ref news);
        news.type = (uint)type;
        SDL3.SDL_PushEvent(&news);
    }

    static void Finger(SDL_EventType type, ulong id, float x, float y)
        => Push(type, (ref SDL_Event news) => (news.tfinger.fingerID, news.tfinger.x, news.tfinger.y) = ((SDL_FingerID)id, x, y));

    sealed class Listener : Component
    {
        public List<string> Heard { get; } = [];

        protected override void HookFocus(bool focused) => Heard.Add($"focus {focused}");

        protected override void HookPause(bool paused) => Heard.Add($"pause {paused}");
    }
}
