namespace Mirevo.Desktop;

/// <summary>Keeps the visible width of the scene constant on narrow windows, like the interface does.</summary>
sealed class WidthKeeper : Component
{
    /// <summary>View angle for the window size that everything is designed for.</summary>
    public float ViewAngle { get; set; }

    protected override void HookLateUpdate()
    {
        var height = MathF.Tan(float.DegreesToRadians(ViewAngle) / 2) * Canvas.ScreenSize.Y / Canvas.DesignHeight;
        Get<Camera>()!.ViewAngle = 2 * float.RadiansToDegrees(MathF.Atan(height));
    }
}
