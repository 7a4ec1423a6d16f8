namespace Mirevo.Engine;

/// <summary>A corner, edge or the middle of a rectangle; row by row from the top.</summary>
public enum Align { TopLeft, Top, TopRight, Left, Center, Right, BottomLeft, Bottom, BottomRight }

public static class AlignParts
{
    /// <summary>Share of the free space before the content: 0, ½ or 1, from the left and from the top.</summary>
    public static float Share(this Align align, Axis axis) => (axis == Axis.Horizontal ? (int)align % 3 : (int)align / 3) / 2f;
}
