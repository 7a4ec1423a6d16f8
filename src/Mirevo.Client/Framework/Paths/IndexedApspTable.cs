namespace Mirevo.Client.Framework;

/// <summary>The small form: every pair has an edge, whose length is 255 until it is set.</summary>
public class IndexedApspTable : AllPairsTable<byte, ushort>;
