namespace Mirevo.Engine;

/// <summary>Where a chunk keeps the components of a type.</summary>
enum ComponentStore
{
    /// <summary>A column in the chunk's block.</summary>
    Plain,
    /// <summary>Nowhere: a struct without fields is only present or absent.</summary>
    Tag,
    /// <summary>An array beside the block, for objects and structs that refer to objects.</summary>
    Side,
    /// <summary>A list for each row that ever got an element.</summary>
    Buffer,
}
