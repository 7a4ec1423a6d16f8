namespace Mirevo.Client.UI;

/// <summary>Evenly spaced marks along a bar.</summary>
public class TiledSprite : MeshSprite
{
    /// <summary>In pixels.</summary>
    public float TileWidth = 10;

    /// <summary>Number of marks on the full bar.</summary>
    public float TileCount = 5;

    /// <summary>Filled share of the bar, 0 to 1.</summary>
    public float Ratio = 1;

    int _tileCnt;

    protected override Shader? DrawnWith => ShaderLab.Find(DefaultShader);

    int WantedTiles => Math.Max(0, (int)(TileCount * Ratio));

    /// <summary>Only rebuilds the mesh if the number of marks changes.</summary>
    public void SetRatio(float r)
    {
        Ratio = r;
        WantRebuild |= WantedTiles != _tileCnt;
    }

    public void SetTileCnt(float t) => Set(ref TileCount, t);

    protected override void Build()
    {
        _tileCnt = WantedTiles;
        var half = new Vector2(TileWidth, Size.Y) / 2 / PixPerUnit;
        for (var i = 1; i <= _tileCnt; i++)
        {
            var (middle, first) = (Extent.X * (i / TileCount - .5f), VertexCount);
            AddVertex(new Vector2(middle - half.X, -half.Y), Vector2.Zero);
            AddVertex(new Vector2(middle - half.X, half.Y), Vector2.UnitY);
            AddVertex(new Vector2(middle + half.X, -half.Y), Vector2.UnitX);
            AddVertex(new Vector2(middle + half.X, half.Y), Vector2.One);
            AddTriangle(first, first + 1, first + 2);
            AddTriangle(first + 2, first + 1, first + 3);
        }
    }
}
