using ImGuiNET;

namespace Mirevo.Engine;

/// <summary>
/// Windows for developers, written as code that runs each frame: add a turn that calls ImGui. Costs nothing while nobody did.
/// </summary>
public static class DebugGui
{
    static readonly Dictionary<KeyCode, ImGuiKey> _keys = new()
    {
        [KeyCode.Tab] = ImGuiKey.Tab, [KeyCode.Left] = ImGuiKey.LeftArrow, [KeyCode.Right] = ImGuiKey.RightArrow,
        [KeyCode.Up] = ImGuiKey.UpArrow, [KeyCode.Down] = ImGuiKey.DownArrow, [KeyCode.Home] = ImGuiKey.Home, [KeyCode.End] = ImGuiKey.End,
        [KeyCode.Delete] = ImGuiKey.Delete, [KeyCode.Backspace] = ImGuiKey.Backspace, [KeyCode.Enter] = ImGuiKey.Enter,
        [KeyCode.Escape] = ImGuiKey.Escape,
    };

    static readonly List<Action> _turns = [];
    static readonly Writer _writer = new();
    static DebugGuiPainter? _painter;
    static bool _isMissing, _isBuilt;

    /// <summary>The pointer is over one of the windows, or was pressed there: the game doesn't hear of it.</summary>
    public static bool TakesPointer => _painter != null && _turns.Count > 0 && ImGui.GetIO().WantCaptureMouse;

    internal static bool IsShown => _turns.Count > 0;

    public static void Add(Action turn)
    {
        if (_turns.Count == 0)
            Frame.On(FrameStep.Layouts, Build);
        _turns.Add(turn);
    }

    public static void Remove(Action turn)
    {
        if (!_turns.Remove(turn) || _turns.Count > 0)
            return;
        Frame.Off(FrameStep.Layouts, Build);
        _isBuilt = false;
    }

    /// <summary>Over the picture that was just drawn.</summary>
    internal static void Draw()
    {
        if (_isBuilt)
            _painter!.Draw(ImGui.GetDrawData());
    }

    static void Build()
    {
        if (!Gpu.IsOpen || !TryOpen())
            return;
        TakeInput(ImGui.GetIO());
        ImGui.NewFrame();
        for (var i = 0; i < _turns.Count; i++)
        {
            try { _turns[i](); }
            catch (Exception exception) { Log.Exception(exception, "debug windows"); }
        }
        ImGui.Render();
        _isBuilt = _turns.Count > 0; // the last one may have ended itself
    }

    /// <summary>The library behind it may not run on an old system: then there are no debug windows.</summary>
    static bool TryOpen()
    {
        if (_painter != null)
            return true;
        if (_isMissing)
            return false;
        try
        {
            ImGui.CreateContext();
            KeepNoFile();
            _painter = new DebugGuiPainter();
        }
        catch (DllNotFoundException fault)
        {
            _isMissing = true;
            Log.Warning($"There are no debug windows on this machine: {fault.Message.Split('\n')[0]}");
        }
        return !_isMissing;
    }

    /// <summary>It would write down where its windows stand, wherever the program was started.</summary>
    static unsafe void KeepNoFile() => ImGui.GetIO().NativePtr->IniFilename = null;

    static void TakeInput(ImGuiIOPtr io)
    {
        io.DisplaySize = new Vector2(Screen.Width, Screen.Height);
        io.DeltaTime = MathF.Max(Time.UnscaledDelta, 1e-4f);
        io.AddMousePosEvent(Input.Pointer.X, Screen.Height - Input.Pointer.Y);
        io.AddMouseWheelEvent(Input.Wheel.X, Input.Wheel.Y);
        for (var button = MouseButton.Left; button <= MouseButton.Middle; button++)
            io.AddMouseButtonEvent((int)button, Input.IsHeld(button));
        foreach (var (key, its) in _keys)
        {
            if (Input.WasPressed(key))
                io.AddKeyEvent(its, true);
            if (Input.WasReleased(key))
                io.AddKeyEvent(its, false);
        }
        if (io.WantTextInput)
            Input.StartTyping(_writer);
        else
            Input.StopTyping(_writer);
    }

    sealed class Writer : ITextReceiver
    {
        public bool WantsEscape => true;
        public void Type(string text) => ImGui.GetIO().AddInputCharactersUTF8(text);
        public void Compose(string text, int caret) { }
        public void Press(KeyCode key, KeyMods mods) { }
    }
}
