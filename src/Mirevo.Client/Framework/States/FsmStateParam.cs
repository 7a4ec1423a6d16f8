namespace Mirevo.Client.Framework;

/// <summary>A requested state. Requests are equal if they have the same name and the same object.</summary>
public struct FsmStateParam(string? name, object? param) : IEquatable<FsmStateParam>
{
    public static readonly FsmStateParam Empty = default;

    public string? Name = name;
    public object? Param = param;

    public void Clear() => this = Empty;

    public readonly bool Equals(FsmStateParam other) => Name == other.Name && ReferenceEquals(Param, other.Param);

    public override readonly bool Equals(object? obj) => obj is FsmStateParam other && Equals(other);

    public override readonly int GetHashCode() => Name?.GetHashCode() ?? 0;

    public static bool operator ==(FsmStateParam a, FsmStateParam b) => a.Equals(b);

    public static bool operator !=(FsmStateParam a, FsmStateParam b) => !a.Equals(b);
}
