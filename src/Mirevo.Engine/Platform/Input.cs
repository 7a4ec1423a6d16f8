namespace Mirevo.Engine;

/// <summary>
/// What the player does in this frame. A window tells it what happened; tests and drivers use <see cref="Send"/> for the same.
/// </summary>
public static class Input
{
    static readonly Queue<InputEvent> _news = new();
    static readonly TouchList _touches = new();
    static readonly HashSet<KeyCode> _held = [], _pressed = [], _released = [];
    static KeyMods _modsPressed;
    static readonly bool[] _buttons = new bool[3], _buttonsBefore = new bool[3];
    static ITextReceiver? _receiver;
    static bool _isComposing;

    static Input() => Frame.On(FrameStep.Input, Advance);

    /// <summary>Pixels from the bottom left.</summary>
    public static Vector2 Pointer { get; private set; }

    /// <summary>Wheel steps of this frame, up and right are positive.</summary>
    public static Vector2 Wheel { get; private set; }

    /// <summary>
    /// Fingers, and the mouse while its left button is held. A touch is still listed in the frame of its release. None while a debug window
    /// has the pointer.
    /// </summary>
    public static IReadOnlyList<Touch> Touches => DebugGui.TakesPointer ? [] : _touches.All;

    /// <summary>Touches that are down now.</summary>
    public static int TouchCount
    {
        get
        {
            var (all, count) = (Touches, 0);
            for (var i = 0; i < all.Count; i++)
                if (all[i].IsDown)
                    count++;
            return count;
        }
    }

    /// <summary>Any key, button or finger went down in this frame.</summary>
    public static bool AnythingPressed { get; private set; }

    /// <summary>Escape went down in this frame and no text field wanted it: the way back out of windows.</summary>
    public static bool BackPressed { get; private set; }

    /// <summary>It has closed something small, and means nothing to windows in this frame.</summary>
    public static void UseUpBack() => BackPressed = false;

    /// <summary>Keys write a text now.</summary>
    public static bool IsTyping => _receiver != null;

    /// <summary>Any key, button or finger is or was down in this frame.</summary>
    public static bool AnythingHeld => AnythingPressed || _held.Count > 0 || _touches.All.Count > 0 || _buttons.AsSpan().Contains(true);

    public static bool IsHeld(KeyCode key) => _held.Contains(key);
    public static bool WasPressed(KeyCode key) => _pressed.Contains(key);

    /// <summary>Was pressed together with others, even if those were let go in the same frame.</summary>
    public static bool WasPressed(KeyCode key, KeyMods mods) => _pressed.Contains(key) && (_modsPressed & mods) != 0;
    public static bool WasReleased(KeyCode key) => _released.Contains(key);

    public static bool IsHeld(MouseButton button) => _buttons[(int)button];
    public static bool WasPressed(MouseButton button) => _buttons[(int)button] && !_buttonsBefore[(int)button];
    public static bool WasReleased(MouseButton button) => !_buttons[(int)button] && _buttonsBefore[(int)button];

    /// <summary>Takes part in the next frame, after everything sent before it.</summary>
    public static void Send(InputEvent happened) => _news.Enqueue(happened);

    /// <summary>Text now goes there; opens the input method, on a tablet also the keyboard.</summary>
    public static void StartTyping(ITextReceiver into)
    {
        if (ReferenceEquals(_receiver, into))
            return;
        EndComposition();
        _receiver = into;
        Window.Current?.OpenKeyboard();
    }

    /// <summary>Does nothing when the text already goes elsewhere.</summary>
    public static void StopTyping(ITextReceiver from)
    {
        if (!ReferenceEquals(_receiver, from))
            return;
        EndComposition();
        _receiver = null;
        Window.Current?.CloseKeyboard();
    }

    /// <summary>Tells the input method where the field is, so that its list opens beside the caret.</summary>
    /// <param name="field">In pixels from the bottom left.</param>
    public static void PlaceTyping(Rect field, float caret) => Window.Current?.PlaceKeyboard(field, caret);

    /// <summary>Where new events come from at the beginning of each frame.</summary>
    internal static Action? Source { get; set; }

    /// <summary>The window lost the keyboard: it won't hear of releases any more.</summary>
    internal static void ReleaseKeys()
    {
        foreach (var key in _held)
            Send(InputEvent.Key(key, isDown: false));
    }

    static void Advance()
    {
        Source?.Invoke();
        Wheel = default;
        AnythingPressed = BackPressed = false;
        _pressed.Clear();
        _modsPressed = KeyMods.None;
        _released.Clear();
        _buttons.CopyTo(_buttonsBefore, 0);
        _touches.BeginFrame();
        while (_news.TryPeek(out var next) && TryTake(next))
            _news.Dequeue();
        _buttons[0] = false;
        foreach (var touch in _touches.All)
        {
            if (touch.Id == Touch.Mouse && touch.IsDown)
                _buttons[0] = true;
            if (touch.Phase == TouchPhase.Began)
                AnythingPressed = true;
        }
        if (_pressed.Count > 0 || WasPressed(MouseButton.Right) || WasPressed(MouseButton.Middle))
            AnythingPressed = true;
    }

    /// <summary>False when it must wait for the next frame, and all that follows with it.</summary>
    static bool TryTake(in InputEvent happened)
    {
        switch (happened.Kind)
        {
            case InputEvent.Kinds.Pointer: Pointer = happened.Place; break;
            case InputEvent.Kinds.Wheel: Wheel += happened.Place; break;
            case InputEvent.Kinds.Touch:
                if (!_touches.TryTake(happened.Touch))
                    return false;
                if (happened.Touch.Id == Touch.Mouse)
                    Pointer = happened.Touch.Position;
                break;
            case InputEvent.Kinds.Button:
                ref var isDown = ref _buttons[happened.Code];
                if (isDown != _buttonsBefore[happened.Code] && isDown != happened.IsDown)
                    return false; // a quick click would never be seen
                isDown = happened.IsDown;
                break;
            case InputEvent.Kinds.Key: TakeKey((KeyCode)happened.Code, happened.IsDown, happened.Mods); break;
            case InputEvent.Kinds.Text: _receiver?.Type(happened.Written!); break;
            case InputEvent.Kinds.Composition:
                _isComposing = happened.Written != "";
                _receiver?.Compose(happened.Written!, happened.Code);
                break;
        }
        return true;
    }

    static void TakeKey(KeyCode key, bool isDown, KeyMods mods)
    {
        if (!isDown)
        {
            if (_held.Remove(key))
                _released.Add(key);
            return;
        }
        if (_held.Add(key))
        {
            _pressed.Add(key);
            _modsPressed |= mods;
            BackPressed |= key == KeyCode.Escape && _receiver is null or { WantsEscape: false } && !_isComposing;
        }
        if (!_isComposing && (key is < KeyCode.Space or >= KeyCode.Delete || mods.HasFlag(KeyMods.Control)))
            _receiver?.Press(key, mods);
    }

    static void EndComposition()
    {
        if (_isComposing)
            _receiver?.Compose("", 0);
        _isComposing = false;
    }
}
