namespace Mirevo.Engine;

/// <summary>Names one entity. The version tells it from an ended one that had the same index; the default value is none.</summary>
public readonly record struct Entity(int Index, int Version)
{
    public static Entity None => default;

    public override string ToString() => this == default ? "no entity" : $"entity {Index}.{Version}";
}
