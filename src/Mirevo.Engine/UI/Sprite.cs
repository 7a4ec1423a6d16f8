namespace Mirevo.Engine;

/// <summary>A named part of an atlas page, or a whole texture, that controls show.</summary>
public sealed class Sprite : EngineObject
{
    /// <param name="area">Pixels from the lower left corner of the page.</param>
    /// <param name="density">Pixels for each canvas unit.</param>
    public Sprite(string name, AtlasPage page, Rect area, Vector4 border = default, float density = 1)
    {
        (Name, Page, Area, Border, Density) = (name, page, area, border, density);
        OuterUv = new Vector4(area.X, area.Y, area.Right, area.Top) / AtlasPage.Side;
    }

    /// <summary>A whole texture, for pictures that come from elsewhere. The texture stays its owner's.</summary>
    public Sprite(Texture texture, Vector4 border = default)
    {
        (Name, Texture, Area, Border, Density) = (texture.Name, texture, new Rect(0, 0, texture.Width, texture.Height), border, 1);
        OuterUv = new Vector4(0, 0, 1, 1);
    }

    /// <summary>Only for sprites that are not on a page.</summary>
    public Texture? Texture { get; }

    /// <summary>Pixels on its page or texture.</summary>
    public Rect Area { get; }

    /// <summary>Edges that keep their size when the sprite is stretched: left, bottom, right, top, in canvas units.</summary>
    public Vector4 Border { get; }

    public float Density { get; }

    /// <summary>In canvas units.</summary>
    public Vector2 Size => Area.Size / Density;

    public Vector2 Pivot { get; init; } = new(.5f);

    /// <summary>Left, bottom, right and top as shares of the page or texture.</summary>
    public Vector4 OuterUv { get; }

    /// <summary>The same without the border.</summary>
    public Vector4 InnerUv
    {
        get
        {
            var perUnit = new Vector2(OuterUv.Z - OuterUv.X, OuterUv.W - OuterUv.Y) / Size;
            return OuterUv + new Vector4(Border.X * perUnit.X, Border.Y * perUnit.Y, -Border.Z * perUnit.X, -Border.W * perUnit.Y);
        }
    }

    internal AtlasPage? Page { get; }

    internal Ink Ink => new(Page?.Index ?? 0);
}
