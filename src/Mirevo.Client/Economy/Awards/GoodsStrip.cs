namespace Mirevo.Client.Economy;

/// <summary>A few goods side by side. Fills the height of its node, and keeps its cells.</summary>
public class GoodsStrip : Component
{
    /// <summary>Of a cell in its usual size.</summary>
    const float Side = 96;

    /// <summary>0 begins on the left, 0.5 in the middle, 1 ends on the right.</summary>
    public float Align;
    public float Gap = 8;

    readonly List<UIGoodsItem> _cells = [];

    /// <inheritdoc cref="Show(IReadOnlyList{GoodsData}, Action{UIGoodsItem})"/>
    /// <remarks>Leaves out what this package has no art for.</remarks>
    public void Show(IEnumerable<Award> awards, Action<UIGoodsItem>? click = null) =>
        Show([.. awards.Select(award => GoodsData.Create(award.Id, award.Count)).OfType<GoodsData>()], click);

    /// <param name="click">Without it, a click shows the thing itself, or tells what it is.</param>
    public void Show(IReadOnlyList<GoodsData> goods, Action<UIGoodsItem>? click = null)
    {
        while (_cells.Count < goods.Count && SceneObjectPoolMgr.Alloc<UIGoodsItem>() is { } made)
        {
            made.Node.ResetTransfrom(Node);
            _cells.Add(made);
        }
        var side = RectNode.Rect.Height;
        var start = (RectNode.Rect.Width - goods.Count * (side + Gap) + Gap) * Align;
        for (var i = 0; i < _cells.Count; i++)
        {
            var cell = _cells[i];
            cell.Node.SetActive(i < goods.Count);
            if (i >= goods.Count)
                continue;
            (cell.RectNode.AnchorMin, cell.RectNode.AnchorMax) = (new Vector2(0, .5f), new Vector2(0, .5f));
            cell.RectNode.AnchoredPosition = new Vector2(start + i * (side + Gap) + side / 2, 0);
            cell.Node.LocalScale = new Vector3(side / Side);
            cell.InitUI(goods[i], click ?? Preview, bDefCB: false);
            cell.SetShowTypeMark(false);
        }
    }

    static void Preview(UIGoodsItem cell) => FunctionSkip.OpenUIByGoodsData(cell.goodData, cell.Node, eTipsPos.Above);

    /// <summary>They were given already.</summary>
    public void SetGray(bool gray)
    {
        foreach (var cell in _cells)
        {
            cell.SetGray(gray);
            if (!gray)
                cell.UpdateContent(); // hides the count of a single thing again
        }
    }
}
