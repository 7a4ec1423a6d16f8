namespace Mirevo.Client.Framework;

/// <summary>One cell of a found path; the next ones follow by their links. UnlinkAndRecycleList gives them back.</summary>
public class GridPath : LinkNode<GridPath>
{
    public ShortVec2 Pos;
}
