/*
 * Steers a node through a list of points with one coroutine: StartMove stops the one that is
 * running and starts MoveRoutine, which sets position and rotation once a frame until the last
 * point.
 */
using System.Collections;

namespace Mirevo.Client.Render;

/// <summary>Carries its node along some points, with its upper side ahead.</summary>
public class ObjectPathMover : Component
{
    /// <summary>Replaces a way that it is still on.</summary>
    /// <param name="speed">Per second.</param>
    public static void StartMove(Node go, List<Vector3> path, float speed)
    {
        var mover = go.GetOrAdd<ObjectPathMover>();
        mover.StopAllRoutines();
        mover.StartRoutine(mover.MoveRoutine(path, speed));
    }

    IEnumerator MoveRoutine(List<Vector3> path, float speed)
    {
        if (path.Count == 0)
            yield break;
        Node.Position = path[0];
        var travelled = 0f;
        for (var next = 1; next < path.Count; next++)
        {
            var (from, to) = (path[next - 1], path[next]);
            var length = Vector3.Distance(from, to);
            for (; travelled < length; travelled += Time.Delta * speed)
            {
                var place = Vector3.Lerp(from, to, travelled / length);
                if (place != Node.Position)
                    Node.Rotation = UpAlong(place - Node.Position);
                Node.Position = place;
                yield return null;
            }
            // Keeps the surplus, so that corners cost no time: with a length of 1 and 1.25
            // travelled, the next stretch begins at 0.25. A stretch of length 0 never enters the
            // inner loop, so nothing is divided by it.
            travelled -= length;
        }
        Node.Position = path[^1];
    }

    /// <summary>The shortest turn.</summary>
    static Quaternion UpAlong(Vector3 way)
    {
        way = Vector3.Normalize(way);
        // Straight down, the cross product and 1 + way.Y both come to 0 and leave nothing to
        // normalize.
        if (way.Y < -.9999f)
            return Quaternion.CreateFromAxisAngle(Vector3.UnitX, MathF.PI);
        return Quaternion.Normalize(new Quaternion(Vector3.Cross(Vector3.UnitY, way), 1 + way.Y));
    }
}
