namespace Mirevo.Client.UI;

/// <summary>Scales and lifts each letter depending on its position in the text, for example for arcs and waves.</summary>
public class UITextTransform : MeshModifier
{
    /// <summary>Scale of the letters, from first to last.</summary>
    public Curve ScaleCurve = Curve.Linear(0, 1, 1, 1);

    /// <summary>Vertical offset of the letters, relative to the font size.</summary>
    public Curve YCurve = Curve.Linear(0, 0, 1, 0);

    /// <summary>Additional space between letters, in units.</summary>
    public float ExtraSpace;

    [Authored, Optional] TextGraphic? _text;

    protected override bool ComesFirst => true;

    public override void Modify(VertexList mesh)
    {
        var count = mesh.Count / 4;
        if (count == 0)
            return;
        var growth = ExtraSpace * (count - 1);
        for (var i = 0; i < count; i++)
            growth += GrowthOf(mesh, i, ScaleAt(i, count));

        var (pushed, fontSize) = (-growth / 2, _text?.FontSize ?? 0);
        for (var i = 0; i < count; i++)
        {
            var scale = ScaleAt(i, count);
            var own = GrowthOf(mesh, i, scale);
            var letter = mesh.Vertices.Slice(4 * i, 4);
            var middle = (letter[0].Position + letter[2].Position) / 2;
            var way = new Vector3(pushed + own / 2, YCurve.At(ShareOf(i, count)) * fontSize, 0);
            foreach (ref var vertex in letter)
                vertex.Position = middle + (vertex.Position - middle) * scale + way;
            pushed += own + ExtraSpace;
        }
    }

    protected override void HookWake()
    {
        if (_text == null)
            _text = Get<TextGraphic>();
    }

    float ScaleAt(int index, int count) => ScaleCurve.At(ShareOf(index, count));

    static float GrowthOf(VertexList mesh, int index, float scale) =>
        (scale - 1) * (mesh[4 * index + 1].Position.X - mesh[4 * index].Position.X);

    static float ShareOf(int index, int count) => (index + .5f) / count;
}
