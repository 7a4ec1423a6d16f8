namespace Mirevo.Client.UI;

/// <summary>Adds space between the letters of a text. Respects its alignment.</summary>
public class TextSpacing : MeshModifier
{
    /// <summary>Additional space between letters, in units.</summary>
    public float Spacing = 1;

    protected override bool ComesFirst => true;

    public override void Modify(VertexList mesh)
    {
        if (!IsActive || mesh.Count == 0)
            return;
        if (Get<TextGraphic>() is not { } text)
        {
            Log.Error("Missing Text component");
            return;
        }
        var lines = text.Lines;
        foreach (var line in lines)
            Spread(mesh, line, (int)text.Align % 3 / 2f, isOnly: lines.Length == 1);
    }

    /// <param name="share">0 keeps the first letter in place, 1 the last one.</param>
    /// <param name="isOnly">
    /// True if the text has a single line. It is aligned as if there were one more letter, because windows are designed for that.
    /// </param>
    void Spread(VertexList mesh, TextLine line, float share, bool isOnly)
    {
        var count = isOnly ? 1 : 0;
        for (var i = line.First; i < line.End; i++)
            if (IsLetter(mesh, i))
                count++;
        var shift = -share * (count - 1);
        for (var i = line.First; i < line.End; i++)
            if (IsLetter(mesh, i))
                MoveLetter(mesh, i, shift++ * Spacing);
    }

    /// <summary>Tags and line breaks have quads without width.</summary>
    static bool IsLetter(VertexList mesh, int index) =>
        4 * index + 3 < mesh.Count && mesh[4 * index].Position.X != mesh[4 * index + 1].Position.X;

    static void MoveLetter(VertexList mesh, int index, float way)
    {
        foreach (ref var vertex in mesh.Vertices.Slice(4 * index, 4))
            vertex.Position.X += way;
    }
}
