namespace Mirevo.Client.UI;

/// <summary>Reveals a picture or text gradually in one direction. Letters fade in one by one.</summary>
public class GraphicFill : MeshModifier
{
    /// <summary>Keeps vertices off the line when everything or nothing is visible.</summary>
    const float Margin = .1f;

    public enum Direction { Left, Right, Up, Down }

    /// <summary>The direction in which the graphic fills up.</summary>
    public Direction FillDir = Direction.Right;

    /// <summary>0 to 1.</summary>
    public float Ratio = 1;

    /// <summary>Also takes effect while disabled.</summary>
    public override void Modify(VertexList mesh)
    {
        var (min, max) = (RectNode.Rect.Min, RectNode.Rect.Max);
        foreach (ref readonly var vertex in mesh.Vertices)
        {
            var place = vertex.Position.AsVector2();
            (min, max) = (Vector2.Min(min, place), Vector2.Max(max, place));
        }
        var line = Vector2.Lerp(min - new Vector2(Margin), max + new Vector2(Margin),
            Math.Clamp(FillDir is Direction.Right or Direction.Up ? Ratio : 1 - Ratio, 0, 1));
        foreach (ref var vertex in mesh.Vertices)
            if (IsHidden(vertex.Position.AsVector2(), line))
                vertex.Color = vertex.Color with { A = 0 };
    }

    bool IsHidden(Vector2 place, Vector2 line) => FillDir switch
    {
        Direction.Left => place.X <= line.X,
        Direction.Right => place.X >= line.X,
        Direction.Up => place.Y >= line.Y,
        _ => place.Y <= line.Y,
    };
}
