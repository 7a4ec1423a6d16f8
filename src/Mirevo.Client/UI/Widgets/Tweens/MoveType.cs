namespace Mirevo.Client.UI;

/// <summary>Where something slides in from or out to. Templates store the numbers.</summary>
public enum MoveType
{
    None,
    /// <summary>Slides in from this side.</summary>
    Left, Right, Up, Down,
    /// <summary>Slides out in this direction.</summary>
    ToUp, ToDown, TOLeft, ToRight,
}
