namespace Mirevo.Client.UI;

/// <summary>Base of scene sprites that create their own mesh, for bars and panels of figures.</summary>
public abstract class MeshSprite : FlatMesh
{
    protected const string DefaultShader = "Sprites/Default";

    /// <summary>Nothing happens without a sprite.</summary>
    [Optional] public Sprite? Sprite;

    /// <summary>Pixels per unit of the scene.</summary>
    public float PixPerUnit = 100;

    /// <summary>In pixels.</summary>
    public Vector2 Size = new(100);

    public Color Color = Color.White;

    /// <summary>Set this if the mesh changes often.</summary>
    public bool Dynamic;

    protected override bool KeepsCopy => Dynamic;

    /// <summary>In units of the scene.</summary>
    protected Vector2 Extent => Size / PixPerUnit;

    /// <summary>Centre of the whole picture.</summary>
    protected virtual Vector3 Middle => Vector3.Zero;

    protected abstract Shader? DrawnWith { get; }

    public void SetColor(Color color) => Set(ref Color, color);

    public override void Rebuild()
    {
        WantRebuild = false;
        if (SpriteTextures.Of(Sprite) is not { } texture)
            return;
        if (Get<MeshRenderer>() is { } renderer
            && (renderer.SharedMaterial is not { IsDestroyed: false } material || !ReferenceEquals(material.Texture, texture)
                || !ReferenceEquals(material.Shader, DrawnWith)))
            renderer.SharedMaterial = SharedSpriteMaterial.GetMaterial(texture, $"{Color.ToUint32():X8}", DrawnWith);
        base.Rebuild();
    }

    /// <param name="place">Relative to the centre, in units of the scene.</param>
    /// <param name="uv">Position in the sprite, 0 to 1 from the bottom left.</param>
    protected void AddVertex(Vector2 place, Vector2 uv) => AddVertex(new Vector3(place, 0) + Middle, uv, Color);

    protected void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        WantRebuild = true;
    }
}
