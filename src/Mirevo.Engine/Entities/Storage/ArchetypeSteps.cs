namespace Mirevo.Engine;

/// <summary>The ways from one archetype to those with one type more or less, as far as they were gone before.</summary>
sealed class ArchetypeSteps
{
    readonly Dictionary<int, ArchetypeStep> _more = [];
    readonly Dictionary<int, ArchetypeStep> _less = [];

    /// <summary>Where the entity goes when it is destroyed but holds types that outlive it.</summary>
    public ArchetypeStep? Remnant;

    public Dictionary<int, ArchetypeStep> Of(bool adding) => adding ? _more : _less;
}
