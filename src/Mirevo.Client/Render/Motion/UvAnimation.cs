namespace Mirevo.Client.Render;

/// <summary>Lets the texture on the renderer of its node flow.</summary>
public class UvAnimation : Component
{
    /// <summary>Stands still while the game does.</summary>
    public bool pauseTimer;

    /// <summary>How often the texture fits in, and where it begins.</summary>
    public Vector2 uvDefaultTiling = Vector2.One, uvDefaultOffset;

    /// <summary>Widths and heights of the texture per second.</summary>
    public Vector2 uvOffsetSpeed;

    Renderer? _renderer;
    Vector2 _offset;

    protected override void HookStart()
    {
        (_renderer, _offset) = (Get<Renderer>(), uvDefaultOffset);
        Show();
    }

    protected override void HookUpdate()
    {
        if (uvOffsetSpeed == default)
            return;
        _offset += uvOffsetSpeed * (pauseTimer ? Time.Delta : Time.UnscaledDelta);
        _offset -= new Vector2(MathF.Truncate(_offset.X), MathF.Truncate(_offset.Y));
        Show();
    }

    void Show()
    {
        if (_renderer != null)
            TexturePlace.Set(_renderer, new Vector4(uvDefaultTiling, _offset.X, _offset.Y));
    }
}
