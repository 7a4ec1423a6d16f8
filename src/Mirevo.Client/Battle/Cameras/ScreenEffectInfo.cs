namespace Mirevo.Client.Battle;

/// <summary>An effect in front of the whole screen.</summary>
public class ScreenEffectInfo
{
    public Node? EffectObj;
    public EScreenCameraType CameraType;

    /// <summary>In seconds. 0 keeps it until it is removed.</summary>
    public float Duration;

    public float CurTime;

    /// <summary>Resource key of its template. Each effect can only be shown once at the same time.</summary>
    public string Path = "";
}
