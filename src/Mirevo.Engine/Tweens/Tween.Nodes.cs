namespace Mirevo.Engine;

public readonly partial record struct Tween
{
    /// <summary>To a place in the world.</summary>
    public static Tween Move(Node node, Vector3 end, float duration)
        => Lead(node, static o => ((Node)o).Position, static (o, value) => ((Node)o).Position = value, end, duration);

    /// <summary>To a place relative to its parent.</summary>
    public static Tween MoveLocal(Node node, Vector3 end, float duration)
        => Lead(node, static o => ((Node)o).LocalPosition, static (o, value) => ((Node)o).LocalPosition = value, end, duration);

    public static Tween MoveLocalX(Node node, float end, float duration)
        => Lead(node, static o => ((Node)o).LocalPosition.X,
            static (o, value) => ((Node)o).LocalPosition = ((Node)o).LocalPosition with { X = value }, end, duration);

    public static Tween MoveLocalY(Node node, float end, float duration)
        => Lead(node, static o => ((Node)o).LocalPosition.Y,
            static (o, value) => ((Node)o).LocalPosition = ((Node)o).LocalPosition with { Y = value }, end, duration);

    /// <summary>Through the points to the last one, at an even pace.</summary>
    /// <param name="isCurved">Rounds the corners.</param>
    public static Tween Path(Node node, ReadOnlySpan<Vector3> points, float duration, bool isCurved = true, bool inWorld = true)
        => PathRun.Start(node, points, isCurved, inWorld, duration);

    /// <summary>About its place relative to its parent, where it is again at the end.</summary>
    /// <param name="vibrato">Swings a second.</param>
    /// <param name="randomness">Degrees by which a swing may leave the straight line, 0 to 180.</param>
    public static Tween Shake(Node node, float duration, Vector3 strength, int vibrato = 10, float randomness = 90, bool fades = true)
        => ShakeRun.Start(node, duration, strength, vibrato, randomness, fades);

    public static Tween Scale(Node node, Vector3 end, float duration)
        => Lead(node, static o => ((Node)o).LocalScale, static (o, value) => ((Node)o).LocalScale = value, end, duration);

    public static Tween Scale(Node node, float end, float duration) => Scale(node, new Vector3(end), duration);

    public static Tween Turn(Node node, Vector3 degrees, float duration, TurnKind kind = TurnKind.Shortest) => kind switch
    {
        TurnKind.Shortest => TurnTo(node, Node.FromAngles(degrees), duration),
        TurnKind.Full => Lead(node, static o => ((Node)o).LocalAngles,
            static (o, value) => ((Node)o).LocalAngles = value, degrees, duration),
        _ => TurnRun.Start(node, degrees, kind == TurnKind.WorldAdd, duration),
    };

    /// <summary>To a rotation relative to its parent, the shortest way.</summary>
    public static Tween TurnTo(Node node, Quaternion end, float duration)
        => Lead(node, static o => ((Node)o).LocalRotation, static (o, value) => ((Node)o).LocalRotation = value, end, duration);
}
