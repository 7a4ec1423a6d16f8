namespace Mirevo.Engine;

/// <summary>Which types an archetype must have, must not have, and of which it needs at least one.</summary>
readonly record struct QueryFilter(TypeSet All, TypeSet None, TypeSet Any)
{
    public bool Accepts(TypeSet types) => types.HasAll(All) && !types.HasAny(None) && (Any.IsEmpty || types.HasAny(Any));

    public override string ToString() => $"all of ({All}), none of ({None})" + (Any.IsEmpty ? "" : $", any of ({Any})");
}
