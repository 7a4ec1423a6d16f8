namespace Mirevo.Engine;

/// <summary>The archetypes that a filter accepts, in the order in which they were first needed.</summary>
sealed class QueryMatch(QueryFilter filter)
{
    int _lastFull;

    public List<Archetype> Archetypes { get; } = [];

    public bool IsEmpty
    {
        get
        {
            // Where entities were found last time there are mostly still some.
            if (_lastFull < Archetypes.Count && Archetypes[_lastFull].Count > 0)
                return false;
            for (var i = 0; i < Archetypes.Count; i++)
            {
                if (Archetypes[i].Count == 0)
                    continue;
                _lastFull = i;
                return false;
            }
            return true;
        }
    }

    public override string ToString() => filter.ToString();

    public bool Accepts(Archetype archetype) => filter.Accepts(archetype.Set);

    public void Test(Archetype archetype)
    {
        if (Accepts(archetype))
            Archetypes.Add(archetype);
    }
}
