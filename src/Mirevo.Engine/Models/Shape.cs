namespace Mirevo.Engine;

/// <summary>Triangles of one shape, clockwise seen from outside.</summary>
sealed class Shape
{
    /// <summary>Three for each triangle.</summary>
    public List<ShapePoint> Points { get; } = [];

    public void Add(ShapePoint a, ShapePoint b, ShapePoint c)
    {
        Points.Add(a);
        Points.Add(b);
        Points.Add(c);
    }

    public void Add(ShapePoint a, ShapePoint b, ShapePoint c, ShapePoint d)
    {
        Add(a, b, c);
        Add(a, c, d);
    }
}
