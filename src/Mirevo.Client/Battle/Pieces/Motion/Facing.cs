namespace Mirevo.Client.Battle;

public static class Facing
{
    /// <summary>Towards the player who sits at the board.</summary>
    public static readonly Quaternion Back = Along(-Vector3.UnitZ);

    /// <summary>Of pieces that wait: nearly the same, which looks less stiff.</summary>
    public static readonly Quaternion Waiting = About(.955f * MathF.PI);

    /// <summary>Players want to see faces: nobody turns his back to them, only as far aside as his aim asks for.</summary>
    /// <param name="prefersRight">Where those turn who look straight away from the player.</param>
    public static Quaternion WithFace(Quaternion turn, bool prefersRight)
    {
        const float Least = .62f * MathF.PI, Straight = .02f;
        var aim = Vector3.Transform(Vector3.UnitZ, turn);
        var angle = MathF.Atan2(aim.X, aim.Z);
        var shown = float.Lerp(Least, MathF.PI, MathF.Abs(angle) / MathF.PI);
        return About((MathF.Abs(angle) < Straight ? prefersRight : angle > 0) ? shown : -shown);
    }

    /// <summary>Looks along a direction. Nothing sensible, or straight up or down, gives no turn at all.</summary>
    public static Quaternion Along(Vector3 direction)
    {
        var flat = direction.X * direction.X + direction.Z * direction.Z;
        return flat > 1e-12f && float.IsFinite(direction.LengthSquared()) ? Node.Looking(direction, Vector3.UnitY) : Quaternion.Identity;
    }

    static Quaternion About(float angle) => Quaternion.CreateFromAxisAngle(Vector3.UnitY, angle);
}
