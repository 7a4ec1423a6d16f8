namespace Mirevo.Client.Battle;

/// <summary>An item between what can be made of it, above, and what it is made of, below. A line joins those of a row.</summary>
/// <param name="layer">Where the old tree lies while it leaves.</param>
/// <param name="take">Makes a picture of an item.</param>
/// <param name="speed">25 moves a tree in a fifth of a second.</param>
sealed partial class ItemTree<T>(GridLayout upper, RectNode upperLine, RectNode center, GridLayout lower,
    RectNode lowerLine, RectNode layer, float speed, Func<uint, T?> take, Action<T> drop) where T : Component
{
    const float LineWidth = 4;

    readonly List<T> _nodes = [];

    /// <summary>The middle first, then the parts, then what can be made.</summary>
    public IReadOnlyList<T> Nodes => _nodes;

    public void Show(uint id)
    {
        Clear();
        Fill(id);
    }

    public void Clear()
    {
        EndMove();
        _nodes.ForEach(drop);
        _nodes.Clear();
    }

    void Fill(uint id)
    {
        Add(id, center);
        Fill(lower, lowerLine, EquipRows.GetSrcEquipemnts(id));
        Fill(upper, upperLine, EquipRows.GetDestEquipments(id));
    }

    void Fill(GridLayout row, RectNode line, uint[] items)
    {
        row.Node.SetActive(items.Length > 0);
        line.SetActive(items.Length > 0);
        line.SetSize(Axis.Horizontal, LineWidth + (items.Length - 1) * (row.CellSize.X + row.Spacing.X));
        foreach (var item in items)
            Add(item, row.Node);
    }

    void Add(uint item, Node parent)
    {
        if (take(item) is not { } node)
            return;
        node.Node.ResetTransfrom(parent);
        _nodes.Add(node);
    }
}
