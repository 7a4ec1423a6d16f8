using Mirevo.Engine;

namespace Mirevo.Desktop;

/// <summary>Shows as much of the scene from side to side on narrow windows as on wide ones, like the interface does.</summary>
sealed class WidthKeeper : Component
{
    /// <summary>In a window of the size that everything is designed for.</summary>
    public float ViewAngle { get; set; }

    protected override void HookLateUpdate()
    {
        var height = MathF.Tan(float.DegreesToRadians(ViewAngle) / 2) * Canvas.ScreenSize.Y / Canvas.DesignHeight;
        Get<Camera>()!.ViewAngle = 2 * float.RadiansToDegrees(MathF.Atan(height));
    }
}
