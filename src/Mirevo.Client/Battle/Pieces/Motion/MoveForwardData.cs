namespace Mirevo.Client.Battle;

/// <summary>Pushes a node straight on until it meets its target.</summary>
public struct MoveForwardData : IEntityShared, IEquatable<MoveForwardData>
{
    /// <summary>Per second.</summary>
    public Vector3 speed;
    public Node targetEntity;

    public readonly bool Equals(MoveForwardData other) => ReferenceEquals(targetEntity, other.targetEntity);

    public override readonly bool Equals(object? other) => other is MoveForwardData data && Equals(data);

    public override readonly int GetHashCode() => targetEntity?.GetHashCode() ?? 0;
}
