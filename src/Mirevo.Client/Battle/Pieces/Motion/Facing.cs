namespace Mirevo.Client.Battle;

public static class Facing
{
    /// <summary>Towards the player who sits at the board.</summary>
    public static readonly Quaternion Back = Along(-Vector3.UnitZ);

    /// <summary>Looks along a direction. Nothing sensible, or straight up or down, gives no turn at all.</summary>
    public static Quaternion Along(Vector3 direction)
    {
        var flat = direction.X * direction.X + direction.Z * direction.Z;
        return flat > 1e-12f && float.IsFinite(direction.LengthSquared()) ? Node.Looking(direction, Vector3.UnitY) : Quaternion.Identity;
    }
}
