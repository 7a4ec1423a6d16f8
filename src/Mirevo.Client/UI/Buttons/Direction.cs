namespace Mirevo.Client.UI;

/// <summary>The value is x + 3 * y, with −1, 0 or 1 for each.</summary>
public enum Direction
{
    LeftBottom = -4,
    Bottom,
    RightBottom,
    Left,
    None,
    Right,
    LeftTop,
    Top,
    RightTop,
}
