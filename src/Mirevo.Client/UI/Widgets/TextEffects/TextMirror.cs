/*
 * Appends a flipped copy of the text's vertices and triangles to the mesh, leaving the existing
 * ones as they are. Modify finds the vertical extent first, because both the mirror line and the
 * fading depend on it.
 */
namespace Mirevo.Client.UI;

/// <summary>Adds a fading reflection below a text.</summary>
public class TextMirror : MeshModifier
{
    /// <summary>Space between the text and its reflection, in units.</summary>
    public float distance;

    /// <summary>Opacity at the top of the reflection, 0 to 255.</summary>
    public int Alpha = 75;

    protected override bool ComesFirst => true;

    public override void Modify(VertexList mesh)
    {
        if (!IsActive || mesh.Count == 0)
            return;
        var (lowest, highest) = (float.MaxValue, float.MinValue);
        foreach (ref readonly var vertex in mesh.Vertices)
            (lowest, highest) = (Math.Min(lowest, vertex.Position.Y), Math.Max(highest, vertex.Position.Y));
        var height = Math.Max(1e-5f, highest - lowest);
        ByteColor color = Graphic?.Color ?? Color.White;

        // Taken before the loops, which make both lists longer.
        var (vertices, indices) = (mesh.Count, mesh.Indices.Length);
        for (var i = 0; i < vertices; i++)
        {
            var copy = mesh[i];
            // 1 at the bottom of the text and 0 at its top, so the reflection fades downwards.
            var nearness = (highest - copy.Position.Y) / height;
            copy.Color = color with { A = (byte)(Math.Clamp(Alpha, 0, 255) * nearness) };
            // With lowest 0 and distance 2, a vertex at 10 lands at -12.
            copy.Position.Y = 2 * lowest - copy.Position.Y - distance;
            mesh.Add(copy);
        }
        // Copies follow the existing vertices in the same order, so adding their count gives the
        // matching index.
        for (var i = 0; i < indices; i += 3)
            mesh.AddTriangle(vertices + mesh.Indices[i], vertices + mesh.Indices[i + 1], vertices + mesh.Indices[i + 2]);
    }
}
