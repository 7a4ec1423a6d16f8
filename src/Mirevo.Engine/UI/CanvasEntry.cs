namespace Mirevo.Engine;

/// <summary>A control in the drawing order of its canvas, with the state in which it was written last.</summary>
struct CanvasEntry(Graphic graphic, DrawScope scope)
{
    public readonly Graphic Graphic = graphic;
    public readonly DrawScope Scope = scope;

    /// <summary>Its vertices in the row of the canvas.</summary>
    public int First, Count;

    /// <summary>What it covers of the canvas.</summary>
    public Rect Area;

    uint _place, _drawn, _scoped, _picture;

    /// <summary>Both only rise, and another texture or material is a change of the control.</summary>
    readonly uint PictureVersion => (Graphic.OwnTexture?.Version ?? 0) + (uint)(Graphic.Material?.Values.Version ?? 0);

    /// <summary>The mask that cuts it. A mask's own picture is cut by the next one above.</summary>
    public readonly ShapeMask? Mask => Scope.Mask is { } mask && ReferenceEquals(mask.Node, Graphic.Node) ? Scope.OuterMask : Scope.Mask;

    public readonly bool IsCurrent => _drawn == Graphic.DrawVersion && _place == Graphic.Node.Version && _scoped == Scope.Version;

    public void SetCurrent() =>
        (_drawn, _place, _scoped, _picture) = (Graphic.DrawVersion, Graphic.Node.Version, Scope.Version, PictureVersion);

    /// <summary>
    /// Looks different now though it need not be written anew: others draw into its picture or change its material, or light flows over it.
    /// </summary>
    public bool HasNewPicture()
    {
        if (Graphic.Material is { Shader.IsMoving: true })
            return !Quality.WorldWaits;
        var isNew = _picture != PictureVersion;
        _picture = PictureVersion;
        return isNew;
    }

    /// <summary>Finds out whether anything of the control can be seen, and where it belongs. Its mesh is current.</summary>
    public bool IsSeen(in Matrix4x4 toCanvas, out Matrix3x2 toPlace)
    {
        Area = default;
        var matrix = Graphic.Node.Matrix * toCanvas;
        toPlace = new Matrix3x2(matrix.M11, matrix.M12, matrix.M21, matrix.M22, matrix.M41, matrix.M42);
        if (Graphic.Mesh.Count == 0 || Scope.Alpha <= 0 || Graphic.Tint.A <= 0)
            return false;
        if (MathF.Abs(toPlace.GetDeterminant()) < 1e-9f)
            return false; // a scale of 0 hides
        if (Scope.Mask is { ShowGraphic: false } mask && ReferenceEquals(mask.Node, Graphic.Node))
            return false;
        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (ref readonly var vertex in Graphic.Mesh.Vertices)
        {
            var position = Vector2.Transform(vertex.Position, toPlace);
            (min, max) = (Vector2.Min(min, position), Vector2.Max(max, position));
        }
        var around = Rect.Between(min, max);
        if (!around.Overlaps(Scope.Area))
            return false;
        Area = around.Clipped(Scope.Area);
        return true;
    }

    /// <summary>
    /// Writes the control as it looks on the canvas: in its place, with tint and transparency, colours multiplied by alpha.
    /// </summary>
    public readonly void Write(in Matrix3x2 toPlace, Span<CanvasVertex> target)
    {
        var factor = Graphic.Tint.ToVector() with { W = Graphic.Tint.A * Scope.Alpha };
        var isPlain = factor == Vector4.One;
        var clip = ClipArea.Of(Scope.Area);
        var (known, result) = (default(ByteColor), default(ByteColor));
        var source = Graphic.Mesh.Vertices;
        for (var i = 0; i < source.Length; i++)
        {
            ref var written = ref target[i];
            written = source[i];
            written.Position = Vector2.Transform(written.Position, toPlace);
            written.Clip = clip;
            if (written.Color != known)
            {
                known = written.Color;
                result = (isPlain ? known : (ByteColor)(Color)Color.From(((Color)known).ToVector() * factor)).Multiplied();
            }
            written.Color = result;
        }
    }
}
