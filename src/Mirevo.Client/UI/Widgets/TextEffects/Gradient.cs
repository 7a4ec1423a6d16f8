namespace Mirevo.Client.UI;

/// <summary>Gives a text a vertical colour gradient. Keeps its transparency.</summary>
public class Gradient : MeshModifier
{
    Color _color1 = Color.White, _color2 = Color.White;

    /// <summary>Colour at the top.</summary>
    public Color Color1 { get => _color1; set => Set(ref _color1, value); }

    public Color Color2 { get => _color2; set => Set(ref _color2, value); }

    /// <summary>Applied before outlines and shadows, so they keep their own colours.</summary>
    protected override bool ComesFirst => true;

    public override void Modify(VertexList mesh)
    {
        if (!IsActive || mesh.Count == 0)
            return;
        var (lowest, highest) = (float.MaxValue, float.MinValue);
        foreach (ref readonly var vertex in mesh.Vertices)
            (lowest, highest) = (Math.Min(lowest, vertex.Position.Y), Math.Max(highest, vertex.Position.Y));
        var height = Math.Max(1e-5f, highest - lowest);
        foreach (ref var vertex in mesh.Vertices)
        {
            ByteColor color = Color.Lerp(_color1, _color2, (highest - vertex.Position.Y) / height);
            vertex.Color = color with { A = (byte)(color.A * vertex.Color.A / 255) };
        }
    }

    void Set(ref Color field, Color value)
    {
        if (field == value)
            return;
        field = value;
        MarkVertices();
    }
}
