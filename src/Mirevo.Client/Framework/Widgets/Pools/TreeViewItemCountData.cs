namespace Mirevo.Client.Framework;

/// <summary>Rows of an item in a list of items with children. Rows are counted through the whole list.</summary>
public class TreeViewItemCountData
{
    /// <summary>Place among the items.</summary>
    public int TreeItemIndex;

    public int ChildCount;

    /// <summary>Its children have rows.</summary>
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
