namespace Mirevo.Engine;

/// <summary>Draws a sprite that stands in the world, a hundred of its units to one there.</summary>
public sealed class SpriteRenderer : Renderer
{
    public const float UnitsPerCell = 100;

    static readonly PropertyId pages = "_Pages", mainTexture = "_MainTex", page = "_Page";
    static readonly VertexList building = new();
    static readonly QuadBatch quads = new();
    static readonly PropertyBlock block = new();
    static Material? plain;

    [Authored, Optional] Sprite? sprite;
    [Authored] Color color = Color.White;
    [Authored] SpriteMode mode;
    [Authored] Vector2 size;
    [Authored] bool flipX, flipY;

    public Sprite? Sprite { get => sprite; set => sprite = value; }
    public Color Color { get => color; set => color = value; }
    public SpriteMode Mode { get => mode; set => mode = value; }
    public bool FlipX { get => flipX; set => flipX = value; }
    public bool FlipY { get => flipY; set => flipY = value; }

    /// <summary>In the node's own space. Plain sprites always have their own.</summary>
    public Vector2 Size
    {
        get => mode == SpriteMode.Plain || size == default ? (sprite?.Size ?? default) / UnitsPerCell : size;
        set => size = value;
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
    Rect Area => new(-(sprite?.Pivot ?? default) * Size, Size);

    public override bool IsSeenBy(DrawView view) => sprite is { IsDestroyed: false } && color.A > 0 && base.IsSeenBy(view);

    public override void Draw(DrawView view)
    {
        if (sprite is not { IsDestroyed: false } shown)
            return;
        Build(shown);
        quads.Clear();
        for (var first = 0; first < building.Count; first += 4)
        {
            var corners = quads.Add();
            for (var i = 0; i < 4; i++)
            {
                var vertex = building[first + i];
                var place = new Vector3(flipX ? -vertex.Position.X : vertex.Position.X, flipY ? -vertex.Position.Y : vertex.Position.Y, 0)
                    / UnitsPerCell;
                corners[i] = new QuadVertex(Node.PointToWorld(place), vertex.Uv0, vertex.Color.Multiplied());
            }
        }
        GetBlock(block);
        block.Set(pages, SpritePages.Texture);
        block.Set(mainTexture, shown.Texture);
        block.Set(page, shown.Picture?.Place.Page ?? -1);
        quads.Draw(view, SharedMaterial ?? (plain ??= new Material(ShaderList.Sprite)), block);
    }

    /// <summary>The mesh in the sprite's units, in which its border counts.</summary>
    void Build(Sprite shown)
    {
        building.Clear();
        var area = Area;
        area = new Rect(area.Min * UnitsPerCell, area.Size * UnitsPerCell);
        if (mode == SpriteMode.Sliced)
            ImageMesh.AddSliced(building, area, area.Size, shown, fillCenter: true, color);
        else if (mode == SpriteMode.Tiled)
            TiledMesh.Add(building, area, area.Size, shown, fillCenter: true, color);
        else
            ImageMesh.Add(building, area, shown.OuterUv, color);
    }
}
