using System.Collections;

namespace Mirevo.Client.Lobby;

/// <summary>The camera goes round the winner on the podium before it shows all three.</summary>
/// <param name="camera">Rests where everybody is in view.</param>
public class WinnerFlight(Node camera, Node winner)
{
    /// <summary>Seconds of the whole flight, and of its end, in which the camera draws back.</summary>
    const float Length = 3.2f, Return = 1;

    /// <summary>Begins at the winner's side. Further round, the others on the podium are in the way.</summary>
    const float FirstAngle = .95f;
    const float Distance = 3.2f, Height = 1.5f, FaceHeight = 1.1f;

    readonly Vector3 _place = camera.LocalPosition;
    readonly Quaternion _turn = camera.LocalRotation;

    public IEnumerator Fly()
    {
        for (var time = 0f; time < Length; time += Time.Delta)
        {
            Move(time / Length, Ease((time - Length + Return) / Return));
            yield return null;
        }
        End();
    }

    /// <summary>Also ends a flight that was left.</summary>
    public void End()
    {
        if (!camera.IsDestroyed)
            (camera.LocalPosition, camera.LocalRotation) = (_place, _turn);
    }

    /// <param name="way">Part of the way round, to 1.</param>
    /// <param name="back">How far the camera is back at its place, to 1.</param>
    void Move(float way, float back)
    {
        var angle = FirstAngle * (1 - Ease(way));
        var centre = winner.Position;
        camera.Position = centre + new Vector3(MathF.Sin(angle) * Distance, Height, -MathF.Cos(angle) * Distance);
        camera.LookAt(centre + new Vector3(0, FaceHeight, 0));
        camera.LocalPosition = Vector3.Lerp(camera.LocalPosition, _place, back);
        camera.LocalRotation = Quaternion.Slerp(camera.LocalRotation, _turn, back);
    }

    static float Ease(float value)
    {
        value = Math.Clamp(value, 0, 1);
        return value * value * (3 - 2 * value);
    }
}
