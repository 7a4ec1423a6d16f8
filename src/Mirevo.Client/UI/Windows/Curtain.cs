namespace Mirevo.Client.UI;

/// <summary>The last picture of what the player leaves. It covers what comes next until that is ready, then fades out.</summary>
public class Curtain : Component
{
    /// <summary>Above all windows, below messages that come meanwhile.</summary>
    const int Order = 19_000;
    const float FadeTime = .3f;

    /// <summary>Seconds after which it fades even if nothing is ready.</summary>
    const float Longest = 3;

    static Curtain? _current;

    Texture? _picture;
    CanvasGroup? _group;
    double _end;

    /// <summary>Call at the end of a frame, when the picture is complete.</summary>
    public static void Close()
    {
        _current?.Node.Destroy();
        var canvas = new RectNode(nameof(Curtain)).Add<Canvas>();
        (canvas.Mode, canvas.SortOrder) = (CanvasMode.Overlay, Order);
        _current = canvas.Node.Add<Curtain>();
        _current._picture = new Texture(Screen.Capture(), nameof(Curtain));
        _current._group = canvas.Node.Add<CanvasGroup>();
        _current._end = Time.Real + Longest;

        var image = new RectNode("picture", canvas.Node);
        (image.AnchorMin, image.AnchorMax, image.SizeDelta) = (Vector2.Zero, Vector2.One, Vector2.Zero);
        image.Add<RawImage>().Texture = _current._picture;
    }

    /// <summary>What comes next is ready.</summary>
    public static void Open()
    {
        if (_current != null)
            _current._end = 0;
    }

    protected override void HookUpdate()
    {
        if (Time.Real < _end)
            return;
        _group!.Alpha -= Math.Min(Time.UnscaledDelta, .05f) / FadeTime;
        if (_group.Alpha <= 0)
            Node.Destroy();
    }

    protected override void HookDestroy()
    {
        _picture?.Destroy();
        if (_current == this)
            _current = null;
    }
}
