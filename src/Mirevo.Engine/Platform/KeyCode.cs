namespace Mirevo.Engine;

/// <summary>Keys that the game asks for, by what is printed on them. The numbers are SDL's.</summary>
public enum KeyCode
{
    None = 0,
    Backspace = 8, Tab = 9, Enter = 13, Escape = 27, Space = 32, Minus = '-', Equals = '=', Backquote = '`', Delete = 127,
    Digit0 = '0', Digit1, Digit2, Digit3, Digit4, Digit5, Digit6, Digit7, Digit8, Digit9,
    A = 'a', B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    F1 = 0x4000003A, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
    Home = 0x4000004A, PageUp, End = 0x4000004D, PageDown, Right, Left, Down, Up,
    KeypadEnter = 0x40000058,
    LeftControl = 0x400000E0, LeftShift, LeftAlt, LeftCommand, RightControl, RightShift, RightAlt, RightCommand,
}
