namespace Mirevo.Client.Framework;

/// <summary>One turning point of a found path; the next ones follow by their links. UnlinkAndRecycleList gives them back.</summary>
public class JpsGridPath : LinkNode<JpsGridPath>
{
    public IntVec2 Pos;
}
