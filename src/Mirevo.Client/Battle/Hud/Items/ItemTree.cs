namespace Mirevo.Client.Battle;

/// <summary>An item between what can be made of it, above, and what it is made of, below. A line joins those of a row.</summary>
/// <param name="take">Makes a picture of an item.</param>
sealed class ItemTree<T>(GridLayout upper, RectNode upperLine, RectNode center, GridLayout lower, RectNode lowerLine,
    Func<uint, T?> take, Action<T> drop) where T : Component
{
    const float MoveTime = .22f, FadeTime = .25f, LineWidth = 4;

    readonly List<T> _nodes = [];
    readonly CanvasGroup[] _rows = [upper.Node.GetOrAdd<CanvasGroup>(), lower.Node.GetOrAdd<CanvasGroup>()];

    Tween _move;

    /// <summary>The middle first, then the parts, then what can be made.</summary>
    public IReadOnlyList<T> Nodes => _nodes;

    public void Show(uint id)
    {
        Clear();
        var item = new EquipmentRes(id);
        Add(id, center);
        Fill(lower, lowerLine, item.SrcEquipemnts);
        Fill(upper, upperLine, item.DestEquipments);
    }

    /// <summary>The middle comes from where it was pressed, the others appear around it. Call it when all have their places.</summary>
    public void Glide(Vector3 from)
    {
        if (_nodes.Count == 0)
            return;
        var middle = _nodes[0].Node;
        var place = middle.Position;
        middle.Position = from;
        _move = Tween.Move(middle, place, MoveTime);
        foreach (var row in _rows)
        {
            row.Alpha = 0;
            Tween.Fade(row, 1, FadeTime);
        }
    }

    public void Clear()
    {
        _move.Kill();
        foreach (var row in _rows)
        {
            Tween.KillAll(row);
            row.Alpha = 1;
        }
        _nodes.ForEach(drop);
        _nodes.Clear();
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
