namespace Mirevo.Client.UI;

/// <summary>The last picture of what the player leaves. It covers what comes next until that is ready, then fades out.</summary>
public class Curtain : Component
{
    /// <summary>Above all windows, below messages that come meanwhile.</summary>
    const int Order = 19_000;

    /// <summary>The old picture goes before the new one comes: together neither could be read.</summary>
    const float DarkenTime = .15f, ClearTime = .2f;

    /// <summary>Seconds after which it fades even if nothing is ready.</summary>
    const float Longest = 3;

    static Curtain? _current;

    Texture? _picture;
    CanvasGroup? _group, _old;
    double _end;
    float _fading;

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

        Cover("ink").Add<Image>().Color = Palette.Of("ink");
        var picture = Cover("picture");
        picture.Add<RawImage>().Texture = _current._picture;
        _current._old = picture.Add<CanvasGroup>();

        RectNode Cover(string name)
        {
            var cover = new RectNode(name, canvas.Node);
            (cover.AnchorMin, cover.AnchorMax, cover.SizeDelta) = (Vector2.Zero, Vector2.One, Vector2.Zero);
            return cover;
        }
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
        _fading += Math.Min(Time.UnscaledDelta, .05f);
        _old!.Alpha = 1 - _fading / DarkenTime;
        _group!.Alpha = 1 - (_fading - DarkenTime) / ClearTime;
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
