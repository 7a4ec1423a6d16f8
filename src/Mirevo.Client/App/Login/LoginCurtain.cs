namespace Mirevo.Client.App;

/// <summary>A screenshot of the login that covers the lobby while it loads, then fades out.</summary>
public class LoginCurtain : Component
{
    /// <summary>Above all windows.</summary>
    const int Order = 30_000;
    const float FadeTime = .3f;

    /// <summary>Seconds after which it fades even if the lobby isn't ready.</summary>
    const float Longest = 3;

    Texture? _picture;
    CanvasGroup? _group;
    double _end;

    static bool IsLobbyReady => HallState.IsInstanceActive && HallState.Instance.Fsm.CurrentStateName != null;

    /// <summary>Call at the end of a frame, when the picture is complete.</summary>
    public static void Close()
    {
        var canvas = new RectNode(nameof(LoginCurtain)).Add<Canvas>();
        (canvas.Mode, canvas.SortOrder) = (CanvasMode.Overlay, Order);
        var curtain = canvas.Node.Add<LoginCurtain>();
        curtain._picture = new Texture(Screen.Capture(), nameof(LoginCurtain));
        curtain._group = canvas.Node.Add<CanvasGroup>();
        curtain._end = Time.Real + Longest;

        var image = new RectNode("picture", canvas.Node);
        (image.AnchorMin, image.AnchorMax, image.SizeDelta) = (Vector2.Zero, Vector2.One, Vector2.Zero);
        image.Add<RawImage>().Texture = curtain._picture;
    }

    protected override void HookUpdate()
    {
        if (!IsLobbyReady && Time.Real < _end)
            return;
        _group!.Alpha -= Math.Min(Time.UnscaledDelta, .05f) / FadeTime;
        if (_group.Alpha <= 0)
            Node.Destroy();
    }

    protected override void HookDestroy() => _picture?.Destroy();
}
