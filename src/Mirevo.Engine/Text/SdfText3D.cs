namespace Mirevo.Engine;

/// <summary>
/// A text that stands in the world. A hundred units of its font size are one unit there. It may have an <see cref="Outline"/>.
/// </summary>
public sealed class SdfText3D : Renderer
{
    const float Scale = .01f;

    static readonly VertexList building = new();
    static readonly List<MeshModifier> modifiers = [];
    static Material? common;

    [Authored] string content = "", font = "";
    [Authored] float fontSize = 20, lineSpacing = 1, width;
    [Authored] FontStyle fontStyle;
    [Authored] Align align = Align.Center;
    [Authored] Color color = Color.White;
    [Authored] bool richText = true, rightToLeft;

    readonly TextLayout layout = new();
    readonly ControlMesh mesh = new();
    CanvasVertex[] vertices = [];
    CanvasBuffer? buffer;
    bool isStale = true, isSent;

    public string Content { get => content; set => Set(ref content, value ?? ""); }
    public float FontSize { get => fontSize; set => Set(ref fontSize, value); }
    public float LineSpacing { get => lineSpacing; set => Set(ref lineSpacing, value); }
    public FontStyle FontStyle { get => fontStyle; set => Set(ref fontStyle, value); }
    public Align Align { get => align; set => Set(ref align, value); }
    public Color Color { get => color; set => Set(ref color, value); }
    public bool RichText { get => richText; set => Set(ref richText, value); }
    public bool RightToLeft { get => rightToLeft; set => Set(ref rightToLeft, value); }

    /// <summary>Where lines are broken, in units of the font size; 0 never breaks.</summary>
    public float Width { get => width; set => Set(ref width, value); }

    public float PreferredWidth => Arranged().Size.X * Scale;

    public float PreferredHeight => Arranged().Size.Y * Scale;

    /// <summary>Around the letters in the world; right as soon as the text is set.</summary>
    public override Bounds Bounds => LocalBounds.Transformed(Node.Matrix);

    /// <summary>Around the letters in the node's own space.</summary>
    public Bounds LocalBounds
    {
        get
        {
            Freshen();
            var around = mesh.Bounds;
            return new Bounds(new Vector3(around.Center, 0), new Vector3(around.Size, 0));
        }
    }

    public override int Queue => Shader.Blended;

    /// <summary>Makes the mesh now, not before the next drawing.</summary>
    public void ForceUpdate()
    {
        isStale = true;
        Freshen();
    }

    /// <inheritdoc cref="SdfText.ReadMesh"/>
    public void ReadMesh(List<Vector3> positions, List<Color> colors) => mesh.Read(positions, colors);

    public void WriteMesh(List<Vector3> positions, List<Color> colors)
    {
        mesh.Write(positions, colors);
        isSent = false;
    }

    public override void Draw(DrawView view)
    {
        Freshen();
        if (mesh.Count == 0)
            return;
        GlyphStore.DrawWaiting();
        if (buffer is null or { IsStale: true })
            (buffer, isSent) = (new CanvasBuffer(), false);
        if (!isSent)
            Send();
        var program = view.Use(SharedMaterial ?? (common ??= new Material(Shader.Find("Engine/Text")!)), Block);
        program.Set("toClip", Node.Matrix * view.Matrix);
        program.Set("depth", 1f);
        buffer.Draw(0, mesh.Count);
    }

    protected override void HookFreed() => buffer?.Free();

    void Send()
    {
        isSent = true;
        if (vertices.Length < mesh.Count)
            vertices = new CanvasVertex[mesh.Count];
        mesh.Vertices.CopyTo(vertices);
        foreach (ref var vertex in vertices.AsSpan(0, mesh.Count))
            (vertex.Color, vertex.Clip) = (vertex.Color.Multiplied(), ClipArea.Everything);
        buffer!.Write(vertices.AsSpan(0, mesh.Count));
    }

    void Freshen()
    {
        if (!isStale)
            return;
        isStale = isSent = false;
        building.Clear();
        TextMesh.Add(building, Arranged(), default, align, VerticalOverflow.Overflow);
        Node.GetAll(modifiers);
        foreach (var modifier in modifiers)
            modifier.Modify(building);
        foreach (ref var vertex in building.Vertices)
            vertex.Position *= Scale;
        mesh.Take(building, color, isModified: modifiers.Count > 0);
        modifiers.Clear();
        SdfText.TellChanged(this);
    }

    TextLayout Arranged()
    {
        layout.Arrange(content, new TextFormat(Font.Named(font), fontSize, fontStyle, lineSpacing, richText, rightToLeft, color),
            width > 0 ? width : float.PositiveInfinity);
        return layout;
    }

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        isStale = true;
    }
}
