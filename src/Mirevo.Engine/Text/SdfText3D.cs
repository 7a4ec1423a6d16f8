/*
 * Turns a string into a mesh of letters and draws it in the world. Setters only mark the text as
 * stale; Freshen then arranges it, lets the node's modifiers change the corners, scales them and
 * fills the mesh. Whatever needs the mesh, such as Draw and LocalBounds, calls Freshen first. Draw
 * sends the mesh to the buffer only when it has changed since the last time.
 */
namespace Mirevo.Engine;

/// <summary>
/// A text that stands in the world. A hundred units of its font size are one unit there. It may have an <see cref="Outline"/>.
/// </summary>
public sealed class SdfText3D : Renderer
{
    const float Scale = .01f;

    /// <summary>
    /// Shared by all texts of this kind and filled anew in each Freshen, so nothing may keep it or
    /// rely on it afterwards.
    /// </summary>
    static readonly VertexList _building = new();
    static readonly List<MeshModifier> _modifiers = [];
    /// <summary>
    /// Made at the first drawing that needs it, for texts without a material of their own.
    /// </summary>
    static Material? _common;

    [Authored] string _content = "", _font = "";
    [Authored] float _fontSize = 20, _lineSpacing = 1, _width;
    [Authored] FontStyle _fontStyle;
    [Authored] Align _align = Align.Center;
    [Authored] Color _color = Color.White;
    [Authored] bool _richText = true, _rightToLeft;

    readonly TextLayout _layout = new();
    readonly ControlMesh _mesh = new();
    CanvasVertex[] _vertices = [];
    CanvasBuffer? _buffer;
    bool _isStale = true, _isSent;

    public string Content { get => _content; set => Set(ref _content, value ?? ""); }
    public float FontSize { get => _fontSize; set => Set(ref _fontSize, value); }
    public float LineSpacing { get => _lineSpacing; set => Set(ref _lineSpacing, value); }
    public FontStyle FontStyle { get => _fontStyle; set => Set(ref _fontStyle, value); }
    public Align Align { get => _align; set => Set(ref _align, value); }
    public Color Color { get => _color; set => Set(ref _color, value); }
    public bool RichText { get => _richText; set => Set(ref _richText, value); }
    public bool RightToLeft { get => _rightToLeft; set => Set(ref _rightToLeft, value); }

    /// <summary>Where lines are broken, in units of the font size; 0 never breaks.</summary>
    public float Width { get => _width; set => Set(ref _width, value); }

    /// <summary>
    /// Arranges the text from the current values at each call, with lines broken at Width, and
    /// leaves the mesh alone. A layout 250 wide gives 2.5.
    /// </summary>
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
            var around = _mesh.Bounds;
            return new Bounds(new Vector3(around.Center, 0), new Vector3(around.Size, 0));
        }
    }

    public override int Queue => Shader.Blended;

    /// <summary>Makes the mesh now, not before the next drawing.</summary>
    public void ForceUpdate()
    {
        _isStale = true;
        Freshen();
    }

    /// <inheritdoc cref="SdfText.ReadMesh"/>
    public void ReadMesh(List<Vector3> positions, List<Color> colors) => _mesh.Read(positions, colors);

    /// <summary>
    /// Only the sending is repeated. The text must not become stale here, or the next Freshen would
    /// build the mesh from the content again. A later change of a property does just that.
    /// </summary>
    public void WriteMesh(List<Vector3> positions, List<Color> colors)
    {
        _mesh.Write(positions, colors);
        _isSent = false;
    }

    public override void Draw(DrawView view)
    {
        Freshen();
        if (_mesh.Count == 0)
            return;
        // Freshen may have asked for new glyphs. Their places are known already, so their pictures
        // can follow without another mesh.
        GlyphStore.DrawWaiting();
        // A new buffer holds nothing yet, so the mesh must be sent even if it hasn't changed.
        if (_buffer is null or { IsStale: true })
            (_buffer, _isSent) = (new CanvasBuffer(), false);
        if (!_isSent)
            Send();
        var program = view.Use(SharedMaterial ?? (_common ??= new Material(Shader.Find("Engine/Text")!)), Block);
        program.Set("toClip", Node.Matrix * view.Matrix);
        program.Set("depth", 1f);
        _buffer.Draw(0, _mesh.Count);
    }

    protected override void HookFreed() => _buffer?.Free();

    void Send()
    {
        _isSent = true;
        if (_vertices.Length < _mesh.Count)
            _vertices = new CanvasVertex[_mesh.Count];
        _mesh.Vertices.CopyTo(_vertices);
        // Done on the copy, so that ReadMesh still gives the colours as they were and a second
        // sending doesn't multiply them twice.
        foreach (ref var vertex in _vertices.AsSpan(0, _mesh.Count))
            (vertex.Color, vertex.Clip) = (vertex.Color.Multiplied(), ClipArea.Everything);
        _buffer!.Write(_vertices.AsSpan(0, _mesh.Count));
    }

    void Freshen()
    {
        if (!_isStale)
            return;
        // Cleared before the work, so a listener that reads the bounds below doesn't build again,
        // and one that sets a property leaves the text stale for the next call.
        _isStale = _isSent = false;
        _building.Clear();
        TextMesh.Add(_building, Arranged(), default, _align, VerticalOverflow.Overflow);
        Node.GetAll(_modifiers);
        // Modifiers run before the scaling and so measure in units of the font size: a shift of 2
        // becomes .02 in the world.
        foreach (var modifier in _modifiers)
            modifier.Modify(_building);
        foreach (ref var vertex in _building.Vertices)
            vertex.Position *= Scale;
        _mesh.Take(_building, _color, isModified: _modifiers.Count > 0);
        // The list is static and would otherwise keep the modifiers alive. Their count is needed
        // until the line above.
        _modifiers.Clear();
        SdfText.TellChanged(this);
    }

    /// <summary>
    /// Returns this text's one layout, which the next call overwrites. A width of 0 or less means
    /// endless room.
    /// </summary>
    TextLayout Arranged()
    {
        _layout.Arrange(_content, new TextFormat(Font.Named(_font), _fontSize, _fontStyle, _lineSpacing, _richText, _rightToLeft, _color),
            _width > 0 ? _width : float.PositiveInfinity);
        return _layout;
    }

    /// <summary>
    /// Equal values cost nothing, and several changes in a row lead to one new mesh, when it is
    /// next needed.
    /// </summary>
    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        _isStale = true;
    }
}
