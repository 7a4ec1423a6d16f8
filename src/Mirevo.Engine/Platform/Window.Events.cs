/*
 * Turns what the system reports about window, mouse, fingers and keyboard into calls on the
 * engine. The constructor makes TakeEvents the Input.Source; it empties SDL's queue and hands each
 * event to Take, which sorts by type. Places become pixels from the bottom left before they go to
 * Input.Send. The left mouse button and fingers both end as touches, and the fields here remember
 * between events which of them are still going on.
 */
using SDL;
using static SDL.SDL3;

namespace Mirevo.Engine;

public sealed unsafe partial class Window
{
    /// <summary>Fingers have long numbers of the system's own; the game gets small ones that are free again after the release.</summary>
    readonly List<SDL_FingerID> _fingers = [];

    bool _mouseIsDown, _mirrors;

    void TakeEvents()
    {
        SDL_Event happened;
        // IsOpen is asked again before each poll, because handling an event may close the window;
        // the rest then stays in the queue.
        while (Gpu.IsOpen && SDL_PollEvent(&happened))
            Take(happened);
    }

    void Take(in SDL_Event happened)
    {
        switch (happened.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT: CloseAsked = true; break;
            case SDL_EventType.SDL_EVENT_LOW_MEMORY: Device.LowMemory.Invoke(); break;
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED: Measure(); break;
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED: CameraLoop.Forget(); break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED: Pause(true); break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED: Pause(false); break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED: TellFocus(true); break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                Input.ReleaseKeys();
                TellFocus(false);
                break;

            case SDL_EventType.SDL_EVENT_MOUSE_MOTION: MoveMouse(happened.motion); break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP: PressMouse(happened.button); break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                Input.Send(InputEvent.WheelBy(new Vector2(happened.wheel.x, happened.wheel.y)));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_DOWN: TakeFinger(happened.tfinger, TouchPhase.Began); break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION: TakeFinger(happened.tfinger, TouchPhase.Moved); break;
            case SDL_EventType.SDL_EVENT_FINGER_UP or SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                TakeFinger(happened.tfinger, TouchPhase.Ended);
                break;

            case SDL_EventType.SDL_EVENT_KEY_DOWN or SDL_EventType.SDL_EVENT_KEY_UP:
                Input.Send(InputEvent.Key((KeyCode)happened.key.key, happened.key.down, ModsOf(happened.key.mod)));
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT: Input.Send(InputEvent.Text(happened.text.GetText() ?? "")); break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING: Compose(happened.edit.GetText() ?? "", happened.edit.start); break;
        }
    }

    void MoveMouse(in SDL_MouseMotionEvent motion)
    {
        // SDL also reports fingers as a made-up mouse. They come through TakeFinger already and
        // would count twice.
        if (motion.which == SDL_TOUCH_MOUSEID)
            return;
        var place = ToPixels(motion.x, motion.y);
        Input.Send(InputEvent.PointerAt(place));
        if (_mouseIsDown)
            TouchByMouse(place, TouchPhase.Moved);
    }

    void PressMouse(in SDL_MouseButtonEvent button)
    {
        if (button.which == SDL_TOUCH_MOUSEID)
            return;
        switch (button.Button)
        {
            case SDLButton.SDL_BUTTON_LEFT:
                _mouseIsDown = button.down;
                // Decided at the press only and kept until the release, so the twin gets its end
                // even when control is let go first.
                if (button.down)
                    _mirrors = (SDL_GetModState() & SDL_Keymod.SDL_KMOD_CTRL) != 0;
                TouchByMouse(ToPixels(button.x, button.y), button.down ? TouchPhase.Began : TouchPhase.Ended);
                break;
            case SDLButton.SDL_BUTTON_RIGHT: Input.Send(InputEvent.Button(MouseButton.Right, button.down)); break;
            case SDLButton.SDL_BUTTON_MIDDLE: Input.Send(InputEvent.Button(MouseButton.Middle, button.down)); break;
        }
    }

    /// <summary>With control held there is a second finger opposite the first one: pinching without a touch screen.</summary>
    void TouchByMouse(Vector2 place, TouchPhase phase)
    {
        Input.Send(InputEvent.TouchNow(Touch.Mouse, place, phase));
        // Mirrored through the middle of the screen: on 800 x 600, a mouse at (100, 200) puts the
        // twin at (700, 400).
        if (_mirrors)
            Input.Send(InputEvent.TouchNow(Touch.Mirrored, new Vector2(Screen.Width, Screen.Height) - place, phase));
    }

    void TakeFinger(in SDL_TouchFingerEvent finger, TouchPhase phase)
    {
        var index = _fingers.IndexOf(finger.fingerID);
        if (index < 0)
        {
            // Only a start takes a slot; moves and ends of a finger without one are dropped.
            if (phase != TouchPhase.Began)
                return;
            // A default entry is a free slot, and the lowest is used first. Fingers A and B get
            // ids 2 and 3; when A has left, C gets 2 while B keeps 3.
            index = _fingers.IndexOf(default);
            if (index < 0)
            {
                index = _fingers.Count;
                _fingers.Add(default);
            }
            _fingers[index] = finger.fingerID;
        }
        // The slot is free at once, but index still names the ending touch below. TouchList
        // refuses a new start under an id whose end is still listed.
        if (phase == TouchPhase.Ended)
            _fingers[index] = default;
        // SDL gives fingers as 0 to 1 from the top left: y = 0.25 on a height of 600 becomes 450.
        Input.Send(InputEvent.TouchNow(Touch.FirstFinger + index,
            new Vector2(finger.x * Screen.Width, (1 - finger.y) * Screen.Height), phase));
    }

    /// <param name="start">Counts characters of the text, not our 16-bit units; −1 is the end.</param>
    static void Compose(string text, int start)
    {
        // A letter, an emoji and a letter with start 2 give 1 + 2 = 3 units. A start past the end
        // gives the whole length.
        var caret = start < 0 ? text.Length : text.EnumerateRunes().Take(start).Sum(static character => character.Utf16SequenceLength);
        Input.Send(InputEvent.Composition(text, caret));
    }

    static void TellFocus(bool focused)
    {
        // Set first, so that whoever Life tells already reads the new value.
        HasFocus = focused;
        Life.TellFocus(focused);
    }

    void Pause(bool paused)
    {
        // Repeated news stops here, so Life hears only of changes.
        if (IsMinimised == paused)
            return;
        IsMinimised = paused;
        Life.TellPause(paused);
    }

    /// <summary>The system counts in units of the desktop from the top left.</summary>
    Vector2 ToPixels(float x, float y)
    {
        // With density 2 and a height of 1200 pixels, (100, 50) becomes (200, 1100).
        var density = SDL_GetWindowPixelDensity(_window);
        return new Vector2(x * density, Screen.Height - y * density);
    }

    static KeyMods ModsOf(SDL_Keymod held)
    {
        var mods = KeyMods.None;
        if ((held & SDL_Keymod.SDL_KMOD_SHIFT) != 0)
            mods |= KeyMods.Shift;
        // On macOS the command key counts as Control, and the control key there sets nothing.
        if ((held & (OperatingSystem.IsMacOS() ? SDL_Keymod.SDL_KMOD_GUI : SDL_Keymod.SDL_KMOD_CTRL)) != 0)
            mods |= KeyMods.Control;
        if ((held & SDL_Keymod.SDL_KMOD_ALT) != 0)
            mods |= KeyMods.Alt;
        return mods;
    }
}
