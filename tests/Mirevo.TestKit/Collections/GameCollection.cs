/// <summary>Tests with a <see cref="Game"/> share the state of the engine and the client, so they run one after the other.</summary>
[CollectionDefinition(nameof(Game), DisableParallelization = true)]
public sealed class GameCollection;
