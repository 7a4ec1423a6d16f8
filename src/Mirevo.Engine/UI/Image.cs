namespace Mirevo.Engine;

public enum ImageType { Simple, Sliced, Tiled, Filled }

public enum FillMethod { Horizontal, Vertical, Radial90, Radial180, Radial360 }

/// <summary>Shows a sprite, or a plain area without one.</summary>
public class Image : Graphic
{
    [Authored, Optional] Sprite? _sprite;
    [Authored] ImageType _type;
    [Authored] bool _preserveAspect, _crops, _fillCenter = true, _fillClockwise = true, _drawEmpty = true;
    [Authored] FillMethod _fillMethod = FillMethod.Radial360;
    [Authored] int _fillOrigin;
    [Authored] float _fillAmount = 1, _alphaHitMinimum;

    Sprite? _overrideSprite;
    TakenRoom? _room;

    public Sprite? Sprite
    {
        get => _sprite;
        set => SetSprite(ref _sprite, value);
    }

    /// <summary>Shown in place of <see cref="Sprite"/> while set.</summary>
    public Sprite? OverrideSprite
    {
        get => _overrideSprite;
        set => SetSprite(ref _overrideSprite, value);
    }

    public Sprite? ActiveSprite => _overrideSprite ?? _sprite;

    public ImageType Type { get => _type; set => Set(ref _type, value); }

    /// <summary>Keeps the proportions of the sprite; the free space lies around the pivot.</summary>
    public bool PreserveAspect { get => _preserveAspect; set => Set(ref _preserveAspect, value); }

    /// <summary>Fills the rectangle with the middle of a simple sprite, undistorted.</summary>
    public bool Crops { get => _crops; set => Set(ref _crops, value); }

    /// <summary>Whether the middle of a sliced or tiled sprite is drawn.</summary>
    public bool FillCenter { get => _fillCenter; set => Set(ref _fillCenter, value); }

    public FillMethod FillMethod { get => _fillMethod; set => Set(ref _fillMethod, value); }

    /// <summary>0 to 3: the edge or corner where filling begins, as <see cref="FillMethod"/> counts them.</summary>
    public int FillOrigin { get => _fillOrigin; set => Set(ref _fillOrigin, value); }

    public float FillAmount { get => _fillAmount; set => Set(ref _fillAmount, Math.Clamp(value, 0, 1)); }

    public bool FillClockwise { get => _fillClockwise; set => Set(ref _fillClockwise, value); }

    /// <summary>Off for controls that wait for their sprite: without it nothing is drawn then, instead of a plain area.</summary>
    public bool DrawEmpty { get => _drawEmpty; set => Set(ref _drawEmpty, value); }

    /// <summary>Presses go through where the sprite covers less than this; 0 takes the whole rectangle.</summary>
    public float AlphaHitMinimum { get => _alphaHitMinimum; set => _alphaHitMinimum = value; }

    internal override Texture? OwnTexture => ActiveSprite?.Texture;

    internal override TakenRoom? Room => _room;

    /// <summary>Somebody may still know the control, but nobody sees it: pictures are large.</summary>
    protected override void HookFreed() => (_sprite, _overrideSprite) = (null, null);

    private protected override Ink Ink => ActiveSprite is { } shown ? shown.Ink : new Ink(0, Ink.Plain);

    private protected override void MeshBuilt() => _room = ActiveSprite?.Picture?.Room;

    /// <summary>The part of the rectangle that the sprite is drawn into.</summary>
    protected virtual Rect DrawnArea => RectNode.Rect;

    /// <summary>One pixel of the sprite becomes one unit.</summary>
    public void SetNativeSize()
    {
        if (ActiveSprite is { IsDestroyed: false } shown)
            RectNode.SetSize(shown.Size);
    }

    /// <summary>How much the sprite covers at a point of the control's own space, 0 to 1.</summary>
    public float CoverageAt(Vector2 point)
    {
        if (ActiveSprite is not { IsDestroyed: false } shown)
            return _drawEmpty ? 1 : 0;
        var area = _preserveAspect && _type is ImageType.Simple or ImageType.Filled
            ? ImageMesh.KeepAspect(DrawnArea, shown.Size, RectNode.Pivot) : DrawnArea;
        return area.Contains(point) ? shown.Picture?.AlphaAt(ImageMesh.UvAt(point, area, shown, _type == ImageType.Sliced)) ?? 1 : 0;
    }

    public override bool IsHit(Vector2 point) => _alphaHitMinimum <= 0 || CoverageAt(point) >= _alphaHitMinimum;

    public override float LayoutSize(Axis axis, LayoutMeasure measure)
    {
        if (measure != LayoutMeasure.Preferred)
            return -1;
        if (ActiveSprite is not { IsDestroyed: false } shown)
            return 0;
        if (_type is ImageType.Simple or ImageType.Filled)
            return shown.Size.Along(axis);
        return axis == Axis.Horizontal ? shown.Border.X + shown.Border.Z : shown.Border.Y + shown.Border.W;
    }

    protected override void BuildMesh(VertexList mesh)
    {
        if (ActiveSprite is not { } shown)
        {
            if (_drawEmpty)
                base.BuildMesh(mesh);
            return;
        }
        if (shown.IsDestroyed)
            return;
        ByteColor color = Color;
        var area = DrawnArea;
        switch (_type)
        {
            case ImageType.Sliced when shown.Border != default:
                ImageMesh.AddSliced(mesh, area, RectNode.Size, shown, _fillCenter, color);
                break;
            case ImageType.Filled when shown.Border != default && !_preserveAspect
                && (_fillMethod is FillMethod.Horizontal or FillMethod.Vertical):
                ImageMesh.AddSliced(mesh, area, RectNode.Size, shown, _fillCenter, color);
                FilledMesh.Cut(mesh, area, _fillMethod == FillMethod.Horizontal ? Axis.Horizontal : Axis.Vertical, _fillOrigin,
                    _fillAmount);
                break;
            case ImageType.Tiled:
                if (!TiledMesh.Add(mesh, area, RectNode.Size, shown, _fillCenter, color))
                    Log.Warning($"Too many sprite tiles on '{Node.Path}': they were made larger. Use a larger sprite there.");
                break;
            case ImageType.Simple when _crops:
                ImageMesh.Add(mesh, area, ImageMesh.Middle(shown, area.Size), color);
                break;
            default:
                if (_preserveAspect && _type != ImageType.Sliced)
                    area = ImageMesh.KeepAspect(area, shown.Size, RectNode.Pivot);
                if (_type == ImageType.Filled)
                    FilledMesh.Add(mesh, area, shown.OuterUv, color, _fillMethod, _fillOrigin, _fillAmount, _fillClockwise);
                else
                    ImageMesh.Add(mesh, area, shown.OuterUv, color);
                break;
        }
    }

    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        MarkVertices();
    }

    void SetSprite(ref Sprite? field, Sprite? value)
    {
        if (ReferenceEquals(field, value))
            return;
        var before = ActiveSprite;
        field = value;
        MarkVertices();
        if (before?.Size != ActiveSprite?.Size)
            MarkLayout();
    }
}
