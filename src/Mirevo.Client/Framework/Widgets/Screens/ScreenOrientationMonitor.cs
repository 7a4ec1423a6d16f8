namespace Mirevo.Client.Framework;

/// <summary>Tells when the screen is held in another way: on a desktop, when its window gets higher than wide or wider than high.</summary>
[AutoCreateSingleton]
public class ScreenOrientationMonitor : ComponentSingleton<ScreenOrientationMonitor>
{
    public Action? OrientationChangeCallback;

    ScreenOrientation _curOrientation;

    public static ScreenOrientation Current => Reader();

    /// <summary>Asks the device. Windows can't stand upside down.</summary>
    internal static Func<ScreenOrientation> Reader { get; set; } = FromShape;

    public override void Initialize() => _curOrientation = Current;

    protected override void HookLateUpdate()
    {
        if (_curOrientation == Current)
            return;
        _curOrientation = Current;
        OrientationChangeCallback?.Invoke();
    }

    internal static ScreenOrientation FromShape() => Screen.IsLandscape ? ScreenOrientation.LandscapeLeft : ScreenOrientation.Portrait;
}
