namespace Mirevo.Client.Framework;

/// <summary>−1, 0 or 1 sideways, plus three times the same upwards.</summary>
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
