namespace Mirevo.Engine;

/// <summary>A named part of a picture, or a whole texture, that controls show.</summary>
public sealed class Sprite : EngineObject
{
    /// <param name="area">Pixels from the lower left corner of the picture.</param>
    /// <param name="density">Pixels for each canvas unit.</param>
    public Sprite(string name, AtlasPicture picture, Rect area, Vector4 border = default, float density = 1) =>
        (Name, Picture, Area, Border, Density) = (name, picture, area, border, density);

    /// <summary>A whole texture, for pictures that come from elsewhere. The texture stays its owner's.</summary>
    public Sprite(Texture texture, Vector4 border = default)
    {
        (Name, Texture, Area, Border, Density) = (texture.Name, texture, new Rect(0, 0, texture.Width, texture.Height), border, 1);
    }

    Sprite(string name, Texture placeholder, Vector2 size)
    {
        (Name, Texture, Area, Density) = (name, placeholder, new Rect(Vector2.Zero, size), 1);
    }

    /// <summary>Only for sprites that are in no atlas.</summary>
    public Texture? Texture { get; }

    /// <summary>Pixels on its picture or texture.</summary>
    public Rect Area { get; }

    /// <summary>Edges that keep their size when the sprite is stretched: left, bottom, right, top, in canvas units.</summary>
    public Vector4 Border { get; }

    public float Density { get; }

    /// <summary>In canvas units.</summary>
    public Vector2 Size => Area.Size / Density;

    public Vector2 Pivot { get; init; } = new(.5f);

    /// <summary>Left, bottom, right and top as shares of the page or texture.</summary>
    public Vector4 OuterUv
    {
        get
        {
            if (Picture == null)
                return new Vector4(0, 0, 1, 1);
            var place = Picture.Place;
            return new Vector4(place.X + Area.X, place.Y + Area.Y, place.X + Area.Right, place.Y + Area.Top) / SpritePages.Side;
        }
    }

    /// <summary>The same without the border.</summary>
    public Vector4 InnerUv
    {
        get
        {
            var outer = OuterUv;
            var perUnit = new Vector2(outer.Z - outer.X, outer.W - outer.Y) / Size;
            return outer + new Vector4(Border.X * perUnit.X, Border.Y * perUnit.Y, -Border.Z * perUnit.X, -Border.W * perUnit.Y);
        }
    }

    /// <summary>None after the end of its atlas: controls that still hold the sprite would make room for it again.</summary>
    internal AtlasPicture? Picture { get; private set; }

    /// <summary>Values: number of the picture, place and size on it, density, then the border.</summary>
    internal static Sprite Read(AssetFile file)
    {
        if (file.Values is not [var picture, var x, var y, var width, var height, var density, var left, var bottom, var right, var top])
            throw new InvalidDataException($"it has {file.Values.Length} values instead of 10");
        var atlas = file.Whole<Atlas>();
        if (picture < 0 || picture >= atlas.Pictures.Count)
            throw new InvalidDataException($"its atlas has no picture {picture}");
        var (area, border) = (new Rect(x, y, width, height), new Vector4(left, bottom, right, top));
        var sprite = new Sprite(file.Name, atlas.Pictures[(int)picture], area, border, density);
        atlas.Add(sprite);
        return sprite;
    }

    /// <summary>Stands where a sprite is damaged or missing, as large as that would be.</summary>
    /// <param name="values">As for <see cref="Read"/>; none when they are unknown.</param>
    internal static Sprite StandIn(string name, ReadOnlySpan<float> values = default)
        => new(name, Texture.Missing,
            values is [_, _, _, var width, var height, var density, ..] ? new Vector2(width, height) / density : new Vector2(64));

    internal Ink Ink => new(Picture?.Place.Page ?? 0);

    protected override void Free() => Picture = null;
}
