namespace Mirevo.Desktop.Tests.Battle;

/// <summary>Matches share the modules' clock and the count of native objects, so they run one after the other.</summary>
[CollectionDefinition(nameof(Battle), DisableParallelization = true)]
public class BattleCollection;
