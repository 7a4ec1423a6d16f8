namespace Mirevo.Client.UI;

/// <summary>Reports when the screen's orientation changes. On the desktop that depends on the shape of the window.</summary>
[AutoCreateSingleton]
public class ScreenOrientationMonitor : ComponentSingleton<ScreenOrientationMonitor>
{
    public readonly Signal OrientationChangeCallback = new();

    ScreenOrientation _curOrientation;

    public static ScreenOrientation Current => Reader();

    /// <summary>Otherwise the long sides of the screen are alike: nobody turns a window around.</summary>
    public static bool KnowsSides => Reader != FromShape;

    /// <summary>Reads the orientation from the device. Windows are never upside down.</summary>
    internal static Func<ScreenOrientation> Reader { get; set; } = FromShape;

    public override void Initialize() => _curOrientation = Current;

    protected override void HookLateUpdate()
    {
        if (_curOrientation == Current)
            return;
        _curOrientation = Current;
        OrientationChangeCallback.Invoke();
    }

    internal static ScreenOrientation FromShape() => Screen.IsLandscape ? ScreenOrientation.LandscapeLeft : ScreenOrientation.Portrait;
}
