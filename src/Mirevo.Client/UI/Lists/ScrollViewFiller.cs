namespace Mirevo.Client.UI;

/// <summary>
/// Shows lists of any length with rows of one template. Only visible rows exist; those that scroll out are reused
/// for new ones.
/// </summary>
public partial class ScrollViewFiller : Component
{
    public ScrollView? ScrollView;

    /// <summary>Size of a row along the list.</summary>
    public float CellSize = 100;

    /// <summary>Space between two rows.</summary>
    public float CellSpace;

    /// <summary>Space before the first row and after the last.</summary>
    public float BorderSpace;

    /// <summary>Shifts all rows.</summary>
    public Vector2 Offset;

    /// <summary>The visible rows, in order.</summary>
    public readonly List<IScrollViewFillItem> ActiveItems = [];

    /// <summary>Names of the rows by position. Created once, so fast scrolling doesn't allocate.</summary>
    static readonly List<string> _names = [];

    readonly List<IScrollViewFillItem> _freeItems = [];

    /// <summary>Index of the first visible row.</summary>
    int _startIdx;

    /// <summary>One value per row. After changing the list, call <see cref="RefreshItems"/>.</summary>
    public System.Collections.IList? ItemsParams { get; set; }

    /// <summary>Must have a component that implements <see cref="IScrollViewFillItem"/>.</summary>
    public Node? Template { get; set; }

    bool IsHorizontal => ScrollView!.Horizontal;

    RectNode Content => ScrollView!.Content!;

    float Step => CellSize + CellSpace;

    float Start => BorderSpace + (IsHorizontal ? Offset.X : Offset.Y);

    int Count => ItemsParams?.Count ?? 0;

    /// <summary>Updates the rows after the list or scroll position has changed.</summary>
    public void RefreshItems()
    {
        if (ScrollView == null || ScrollView.Content == null || Count == 0 || Template == null)
        {
            FreeItems(0, ActiveItems.Count);
            return;
        }
        var length = Start + BorderSpace + Count * Step - CellSpace;
        Content.SizeDelta = IsHorizontal ? new Vector2(length, 0) : new Vector2(0, length);
        var (start, end) = (StartIdx, EndIdx);
        if (start > _startIdx)
        {
            FreeItems(0, Math.Min(start - _startIdx, ActiveItems.Count));
            _startIdx = start;
        }
        if (_startIdx + ActiveItems.Count > end)
        {
            var surplus = Math.Min(_startIdx + ActiveItems.Count - end, ActiveItems.Count);
            FreeItems(ActiveItems.Count - surplus, surplus);
        }
        if (ActiveItems.Count == 0)
            _startIdx = start;
        ForceShowItems();
        for (var idx = start; idx < _startIdx; idx++)
            ActiveItems.Insert(idx - start, AllocItem(idx));
        _startIdx = start;
        while (_startIdx + ActiveItems.Count < end)
            ActiveItems.Add(AllocItem(_startIdx + ActiveItems.Count));
    }

    /// <summary>Refreshes at the end of this frame.</summary>
    public void DelayRefreshItems()
    {
        StartRoutine(Later());

        System.Collections.IEnumerator Later()
        {
            yield return Wait.EndOfFrame;
            RefreshItems();
        }
    }

    /// <summary>Fills all visible rows again.</summary>
    public void ForceShowItems()
    {
        for (var i = 0; i < ActiveItems.Count && _startIdx + i < Count; i++)
            ActiveItems[i].SetFillParam(ItemsParams![_startIdx + i], _startIdx + i);
    }

    /// <summary>Destroys unused rows.</summary>
    public void ClearFreeItem()
    {
        foreach (var item in _freeItems)
            NodeOf(item).DestroyNow();
        _freeItems.Clear();
    }

    protected override void HookWake()
    {
        if (ScrollView == null)
            return;
        ScrollView.OnChanged.Add(_ => RefreshItems());
        if (!IsHorizontal || ScrollView.Content is not { } content)
            return;
        (content.AnchorMin, content.AnchorMax, content.Pivot) = (Vector2.Zero, Vector2.UnitY, Vector2.Zero);
    }

    protected override void HookStart() => DelayRefreshItems();

    IScrollViewFillItem AllocItem(int idx)
    {
        IScrollViewFillItem item;
        if (_freeItems.Count > 0)
        {
            item = _freeItems[^1];
            _freeItems.RemoveAt(_freeItems.Count - 1);
        }
        else
            item = MakeItem();
        var node = NodeOf(item);
        node.SetActive(true);
        node.Name = NameOf(idx);
        var along = Start + idx * Step;
        node.AnchoredPosition = IsHorizontal ? new Vector2(along, -Offset.Y) : new Vector2(Offset.X, -along);
        item.SetFillParam(ItemsParams![idx], idx);
        return item;
    }

    IScrollViewFillItem MakeItem()
    {
        var node = (RectNode)Template!.Copy(Content);
        node.LocalScale = Vector3.One;
        (node.AnchorMin, node.AnchorMax, node.Pivot, node.SizeDelta) = IsHorizontal
            ? (Vector2.Zero, Vector2.UnitY, Vector2.Zero, new Vector2(CellSize, 0))
            : (Vector2.UnitY, Vector2.One, Vector2.UnitY, new Vector2(0, CellSize));
        node.Get<UILink>()?.DoInitIfDont();
        return node.Get<IScrollViewFillItem>() ?? node.Add<EmptyFillItem>();
    }

    void FreeItems(int from, int count)
    {
        for (var i = from; i < from + count; i++)
        {
            ActiveItems[i].SetFillParam(null, -1);
            NodeOf(ActiveItems[i]).SetActive(false);
            _freeItems.Add(ActiveItems[i]);
        }
        ActiveItems.RemoveRange(from, count);
    }

    static string NameOf(int idx)
    {
        while (_names.Count <= idx)
            _names.Add($"item_{_names.Count}");
        return _names[idx];
    }

    static RectNode NodeOf(IScrollViewFillItem item) => ((Component)item).RectNode;
}
