namespace Mirevo.Engine;

/// <summary>Shows a whole texture: a render target, a video, a picture from elsewhere.</summary>
public class RawImage : Graphic
{
    [Authored, Optional] Texture? texture;
    [Authored] Rect uvRect = new(0, 0, 1, 1);

    public Texture? Texture
    {
        get => texture;
        set
        {
            if (ReferenceEquals(texture, value))
                return;
            texture = value;
            MarkVertices();
        }
    }

    /// <summary>
    /// The part that is shown, in shares of the texture from its lower left corner. Beyond 0 to 1 it repeats or ends as the texture says.
    /// </summary>
    public Rect UvRect
    {
        get => uvRect;
        set
        {
            if (uvRect == value)
                return;
            uvRect = value;
            MarkVertices();
        }
    }

    internal override Texture? OwnTexture => texture is { IsDestroyed: false } ? texture : null;

    private protected override Ink Ink => OwnTexture == null ? new Ink(0, Ink.Plain) : default(Ink) with { Channel = Ink.Coloured };

    protected override void HookFreed() => texture = null;

    public void SetNativeSize()
    {
        if (OwnTexture is { } shown)
            RectNode.SetSize(new Vector2(shown.Width, shown.Height) * uvRect.Size);
    }

    protected override void BuildMesh(VertexList mesh)
    {
        if (texture is { IsDestroyed: true })
            return;
        var rect = RectNode.Rect;
        mesh.AddQuad(rect.Min, rect.Max, Color, uvRect.Min, uvRect.Max);
    }
}
