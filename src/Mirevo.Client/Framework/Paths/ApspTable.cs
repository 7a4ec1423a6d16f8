namespace Mirevo.Client.Framework;

/// <summary>A pair without an edge has the largest distance.</summary>
public class ApspTable : AllPairsTable<int, int>;
