namespace Mirevo.Engine;

/// <summary>Shows a whole texture: a render target, a video, a picture from elsewhere.</summary>
public class RawImage : Graphic
{
    [Authored, Optional] Texture? _texture;
    [Authored] Rect _uvRect = new(0, 0, 1, 1);

    public Texture? Texture
    {
        get => _texture;
        set
        {
            if (ReferenceEquals(_texture, value))
                return;
            _texture = value;
            MarkVertices();
        }
    }

    /// <summary>
    /// The part that is shown, in shares of the texture from its lower left corner. Beyond 0 to 1 it repeats or ends as the texture says.
    /// </summary>
    public Rect UvRect
    {
        get => _uvRect;
        set
        {
            if (_uvRect == value)
                return;
            _uvRect = value;
            MarkVertices();
        }
    }

    internal override Texture? OwnTexture => _texture is { IsDestroyed: false } ? _texture : null;

    private protected override Ink Ink => OwnTexture == null ? new Ink(0, Ink.Plain) : default(Ink) with { Channel = Ink.Coloured };

    protected override void HookFreed() => _texture = null;

    public void SetNativeSize()
    {
        if (OwnTexture is { } shown)
            RectNode.SetSize(new Vector2(shown.Width, shown.Height) * _uvRect.Size);
    }

    protected override void BuildMesh(VertexList mesh)
    {
        if (_texture is { IsDestroyed: true })
            return;
        var rect = RectNode.Rect;
        mesh.AddQuad(rect.Min, rect.Max, Color, _uvRect.Min, _uvRect.Max);
    }
}
