namespace Mirevo.Engine;

/// <summary>Keys held together with another one.</summary>
[Flags]
public enum KeyMods
{
    None = 0,
    Shift = 1,
    /// <summary>On a Mac the command key.</summary>
    Control = 2,
    Alt = 4,
}
