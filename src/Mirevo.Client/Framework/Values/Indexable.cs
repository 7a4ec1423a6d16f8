/*
 * Stores the slot as a plain property for classes to inherit.
 */
namespace Mirevo.Client.Framework;

public class Indexable : IIndexable
{
    public int Index { get; set; }
}
