namespace Mirevo.Engine;

/// <summary>One thing that the player did, in the order in which it happened. Places are pixels from the bottom left.</summary>
public readonly record struct InputEvent
{
    internal enum Kinds { Pointer, Wheel, Touch, Button, Key, Text, Composition }

    internal Kinds Kind { get; private init; }
    internal Vector2 Place { get; private init; }
    internal Touch Touch { get; private init; }
    internal int Code { get; private init; }
    internal KeyMods Mods { get; private init; }
    internal bool IsDown { get; private init; }
    internal string? Written { get; private init; }

    public static InputEvent PointerAt(Vector2 place) => new() { Kind = Kinds.Pointer, Place = place };

    /// <param name="steps">Up and right are positive.</param>
    public static InputEvent WheelBy(Vector2 steps) => new() { Kind = Kinds.Wheel, Place = steps };

    public static InputEvent TouchNow(int id, Vector2 place, TouchPhase phase) =>
        new() { Kind = Kinds.Touch, Touch = new Touch(id, place, phase) };

    /// <summary>For the right and middle button; the left one is a touch.</summary>
    public static InputEvent Button(MouseButton button, bool isDown) => new() { Kind = Kinds.Button, Code = (int)button, IsDown = isDown };

    public static InputEvent Key(KeyCode key, bool isDown, KeyMods mods = KeyMods.None)
        => new() { Kind = Kinds.Key, Code = (int)key, IsDown = isDown, Mods = mods };

    public static InputEvent Text(string text) => new() { Kind = Kinds.Text, Written = text };

    /// <param name="caret">Index into the text.</param>
    public static InputEvent Composition(string text, int caret) => new() { Kind = Kinds.Composition, Written = text, Code = caret };
}
