/*
 * Describes one directed edge; sorting ignores its ends, so different edges of equal length
 * compare as equal.
 */
namespace Mirevo.Client.Framework;

/// <summary>Compared by length.</summary>
public struct GraphEdge(int startID, int endID, long length) : IComparable<GraphEdge>
{
    public int StartID = startID;
    public int EndID = endID;
    public long Length = length;

    public readonly int CompareTo(GraphEdge other) => Length.CompareTo(other.Length);
}
