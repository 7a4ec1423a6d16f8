namespace Mirevo.Client.Framework;

/// <summary>Where something slides from, or to. Templates hold the numbers.</summary>
public enum MoveType
{
    None,
    /// <summary>Comes from there to its place.</summary>
    Left, Right, Up, Down,
    /// <summary>Leaves its place in that direction.</summary>
    ToUp, ToDown, TOLeft, ToRight,
}
