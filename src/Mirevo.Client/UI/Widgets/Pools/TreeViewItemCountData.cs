namespace Mirevo.Client.UI;

/// <summary>The rows of one item in a tree view. Row numbers count through the whole list.</summary>
public class TreeViewItemCountData
{
    /// <summary>Index among the items.</summary>
    public int TreeItemIndex;

    public int ChildCount;

    /// <summary>True if its children are shown.</summary>
    public bool IsExpand;

    /// <summary>Its own row.</summary>
    public int BeginIndex;

    /// <summary>Its last row.</summary>
    public int EndIndex;

    /// <param name="index">One of its rows.</param>
    public bool IsChild(int index) => index != BeginIndex;

    /// <summary>−1 for the item itself.</summary>
    /// <inheritdoc cref="IsChild"/>
    public int GetChildIndex(int index) => index - BeginIndex - 1;
}
