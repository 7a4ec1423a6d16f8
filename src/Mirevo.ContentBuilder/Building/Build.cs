using Mirevo.BattleCore;

namespace Mirevo.ContentBuilder;

/// <summary>What the steps of one run share.</summary>
sealed class Build(SourceTree sources, FaultList faults, Store store, Package package)
{
    public SourceTree Sources => sources;
    public FaultList Faults => faults;
    public Store Store => store;
    public Package Package => package;

    public Dictionary<string, SpriteInfo> Sprites { get; } = [];

    /// <summary>By the name of their file.</summary>
    public Dictionary<string, Table> Tables { get; } = [];

    /// <summary>Pieces, skills and rules; none in a content folder without battles.</summary>
    public MatchSource? Match { get; set; }

    /// <summary>Key of each effect template by its name.</summary>
    public Dictionary<string, string> Effects { get; } = [];

    /// <summary>Names of the animator graphs that templates can use.</summary>
    public HashSet<string> Graphs { get; } = [];

    /// <summary>Where on a figure each effect is meant to sit.</summary>
    public Dictionary<string, string> EffectSockets { get; } = [];

    /// <summary>By language.</summary>
    public Dictionary<string, TextTable> Texts { get; } = [];
}
