namespace Mirevo.Client.Framework;

/// <summary>An effect that lies over the screen.</summary>
public class ScreenEffectInfo
{
    public Node? EffectObj;
    public EScreenCameraType CameraType;

    /// <summary>Seconds; 0 means until somebody removes it.</summary>
    public float Duration;

    public float CurTime;

    /// <summary>Resource key of its template; each is shown once at a time.</summary>
    public string Path = "";
}
