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

    /// <summary>By language.</summary>
    public Dictionary<string, TextTable> Texts { get; } = [];
}
