/*
 * Turns a sprite into quads and draws them as one batch. Draw has Build lay out the mesh in the
 * sprite's units as the mode asks, then flips each corner, scales it down and moves it into the
 * world. The vertex list, quad batch and property block are static and refilled by each draw, so
 * two draws must not overlap.
 */
namespace Mirevo.Engine;

/// <summary>Draws a sprite that stands in the world, a hundred of its units to one there.</summary>
public sealed class SpriteRenderer : Renderer
{
    public const float UnitsPerCell = 100;

    static readonly PropertyId _pages = "_Pages", _mainTexture = "_MainTex", _page = "_Page";
    static readonly VertexList _building = new();
    static readonly QuadBatch _quads = new();
    static readonly PropertyBlock _block = new();
    static Material? _plain;

    [Authored, Optional] Sprite? _sprite;
    [Authored] Color _color = Color.White;
    [Authored] SpriteMode _mode;
    [Authored] Vector2 _size;
    [Authored] bool _flipX, _flipY;

    public Sprite? Sprite { get => _sprite; set => _sprite = value; }
    public Color Color { get => _color; set => _color = value; }
    public SpriteMode Mode { get => _mode; set => _mode = value; }
    public bool FlipX { get => _flipX; set => _flipX = value; }
    public bool FlipY { get => _flipY; set => _flipY = value; }

    /// <summary>In the node's own space. Plain sprites always have their own.</summary>
    public Vector2 Size
    {
        // A plain sprite ignores a size that was set, and an unset size falls back to the
        // sprite's: 200 x 50 units give 2 x 0.5. Without a sprite it is zero.
        get => _mode == SpriteMode.Plain || _size == default ? (_sprite?.Size ?? default) / UnitsPerCell : _size;
        set => _size = value;
    }

    public override Bounds Bounds
    {
        get
        {
            var area = Area;
            return new Bounds(new Vector3(area.Center, 0), new Vector3(area.Size, 0)).Transformed(Node.Matrix);
        }
    }

    public override int Queue => SharedMaterial?.Queue ?? Shader.Blended;

    /// <summary>Around the pivot, in the node's own space.</summary>
    Rect Area => new(-(_sprite?.Pivot ?? default) * Size, Size);

    public override bool IsSeenBy(DrawView view) => _sprite is { IsDestroyed: false } && _color.A > 0 && base.IsSeenBy(view);

    public override void Draw(DrawView view)
    {
        if (_sprite is not { IsDestroyed: false } shown)
            return;
        Build(shown);
        _quads.Clear();
        // Four vertices in a row make one quad, so the mesh builders must add them in fours.
        for (var first = 0; first < _building.Count; first += 4)
        {
            var corners = _quads.Add();
            for (var i = 0; i < 4; i++)
            {
                var vertex = _building[first + i];
                // The pivot lies at zero, so a change of sign mirrors around it: x = 150 becomes
                // -1.5 when flipped.
                var place = new Vector3(_flipX ? -vertex.Position.X : vertex.Position.X, _flipY ? -vertex.Position.Y : vertex.Position.Y, 0)
                    / UnitsPerCell;
                corners[i] = new QuadVertex(Node.PointToWorld(place), vertex.Uv0, vertex.Color.Multiplied());
            }
        }
        // Comes before the sprite's own values, so that those are the last ones set.
        GetBlock(_block);
        _block.Set(_pages, SpritePages.Texture);
        _block.Set(_mainTexture, shown.Texture);
        // Page 0 is a real page, so -1 marks a sprite without a picture on one.
        _block.Set(_page, shown.Picture?.Place.Page ?? -1);
        _quads.Draw(view, SharedMaterial ?? (_plain ??= new Material(ShaderList.Sprite)), _block);
    }

    /// <summary>The mesh in the sprite's units, in which its border counts.</summary>
    void Build(Sprite shown)
    {
        _building.Clear();
        var area = Area;
        // Back from the node's space to sprite units: a width of 3 becomes 300.
        area = new Rect(area.Min * UnitsPerCell, area.Size * UnitsPerCell);
        if (_mode == SpriteMode.Sliced)
            ImageMesh.AddSliced(_building, area, area.Size, shown, fillCenter: true, _color);
        else if (_mode == SpriteMode.Tiled)
            TiledMesh.Add(_building, area, area.Size, shown, fillCenter: true, _color);
        else
            ImageMesh.Add(_building, area, shown.OuterUv, _color);
    }
}
