namespace Mirevo.Client.UI;

/// <summary>Shows sprites one after the other, on a control, in the scene or both.</summary>
public abstract class FlipBook : Component
{
    [Optional] public Image? FrameImage;
    [Optional] public SpriteRenderer? FrameRenderer;

    /// <summary>Seconds for one round. With 0, set <see cref="Ratio"/> instead.</summary>
    public float AnimTime = .5f;

    float _ratio;
    int _curIdx = -1;

    /// <summary>Position in the round, 0 to 1.</summary>
    public float Ratio
    {
        get => _ratio;
        set
        {
            _ratio = value;
            Refresh();
        }
    }

    /// <summary>Null while they aren't loaded.</summary>
    protected abstract Sprite?[]? Frames { get; }

    protected override void HookWake() => Refresh();

    protected override void HookUpdate()
    {
        if (AnimTime <= 0)
            return;
        var next = _ratio + Time.Delta / AnimTime;
        Ratio = next - MathF.Floor(next);
    }

    void Refresh()
    {
        if (Frames is not { Length: > 0 } frames)
            return;
        var idx = Math.Clamp((int)MathF.Floor(_ratio * frames.Length), 0, frames.Length - 1);
        if (idx == _curIdx)
            return;
        _curIdx = idx;
        if (FrameRenderer != null)
            FrameRenderer.Sprite = frames[idx];
        if (FrameImage == null)
            return;
        FrameImage.Sprite = frames[idx];
        FrameImage.Enabled = frames[idx] != null;
        FrameImage.SetNativeSize();
    }
}
