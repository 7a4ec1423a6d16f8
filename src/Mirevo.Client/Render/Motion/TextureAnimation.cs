namespace Mirevo.Client.Render;

/// <summary>Plays the pictures that a texture holds in a grid, on the renderer of its node: flames, water.</summary>
public class TextureAnimation : Component
{
    /// <summary>Columns and rows.</summary>
    public int TileX = 1, TileY = 1;

    public int StartFrame;

    /// <summary>0 for all.</summary>
    public int FrameCount;

    /// <summary>Seconds for all pictures; 0 shows only the first.</summary>
    public float AnimTime = 1;

    /// <summary>Begins anywhere whenever it is shown again, so that several don't move as one.</summary>
    public bool RandomStart;

    public AnimWrapType WrapType = AnimWrapType.Loop;

    Renderer? _renderer;
    double _t;

    int Tiles => Math.Max(1, TileX * TileY);

    public void Play()
    {
        _t = RandomStart ? Rand.Shared.Range(0, AnimTime) : 0;
        Refresh();
    }

    public void Refresh()
    {
        if (_renderer == null)
            return;
        TexturePlace.Set(_renderer,
            _t >= AnimTime && AnimTime > 0 && WrapType == AnimWrapType.Once
                ? Vector4.Zero : TexturePlace.Tile(TileX, TileY, (StartFrame + Frame()) % Tiles));
    }

    protected override void HookWake() => _renderer = Get<Renderer>();

    protected override void HookEnable() => Play();

    protected override void HookStart() => _t = 0;

    protected override void HookUpdate()
    {
        _t += Time.Delta;
        Refresh();
    }

    int Frame()
    {
        if (AnimTime <= 0)
            return 0;
        var count = FrameCount > 0 ? FrameCount : Tiles;
        var share = _t / AnimTime;
        return share >= 1 && WrapType == AnimWrapType.Clamp ? count - 1 : (int)((share - Math.Floor(share)) * count);
    }
}
