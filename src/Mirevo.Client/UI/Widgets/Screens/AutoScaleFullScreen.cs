namespace Mirevo.Client.UI;

/// <summary>Scales a picture or film to cover the whole screen.</summary>
public class AutoScaleFullScreen : Component
{
    /// <summary>Size of a screen with the original aspect ratio, in units of the picture.</summary>
    public Vector2 BaseResolution = new(Canvas.DesignWidth, Canvas.DesignHeight);

    /// <summary>Size of the picture. Set this and refresh after changing the picture.</summary>
    public Vector2 TargetResolution;

    public bool refreshStart, refreshEnable;

    public void Refresh()
    {
        if (TargetResolution.X <= 0 || TargetResolution.Y <= 0)
            return;
        var share = Canvas.ScreenSize * (BaseResolution.X / Canvas.DesignWidth) / TargetResolution;
        var scale = Math.Max(share.X, share.Y);
        Node.LocalScale = new Vector3(scale, scale, 1);
    }

    protected override void HookStart()
    {
        if (refreshStart)
            Refresh();
    }

    protected override void HookEnable()
    {
        When(Screen.Resized, Refresh);
        if (refreshEnable)
            Refresh();
    }
}
