namespace Mirevo.Client.Lobby;

/// <summary>Shows the whole width of a scene in windows that are narrower than those it was built for.</summary>
public class WholeWidth : Component
{
    const float Shape = 16 / 9f, HalfDegree = MathF.PI / 360;

    Camera _camera;
    float _height;

    protected override void HookWake()
    {
        _camera = Get<Camera>()!;
        _height = MathF.Tan(_camera.ViewAngle * HalfDegree);
    }

    protected override void HookUpdate() =>
        _camera.ViewAngle = MathF.Atan(_height * Math.Max(1, Shape * Screen.Height / Screen.Width)) / HalfDegree;
}
