namespace Mirevo.Client.Economy;

public static class GoodsCells
{
    extension(List<UIGoodsItem> cells)
    {
        /// <summary>Shows a cell for each thing. Cells that are left over are hidden, and used again later.</summary>
        /// <param name="place">Arranges and scales them.</param>
        /// <param name="click">By default, a click explains the thing.</param>
        public void ShowFor(IReadOnlyList<GoodsData> goods, Node place, Action<UIGoodsItem>? click = null)
        {
            while (cells.Count < goods.Count && SceneObjectPoolMgr.Alloc<UIGoodsItem>(place) is { } made)
                cells.Add(made);
            for (var i = 0; i < cells.Count; i++)
            {
                cells[i].Node.SetActive(i < goods.Count);
                if (i >= goods.Count)
                    continue;
                cells[i].InitUI(goods[i], click, bDefCB: click == null);
                cells[i].SetShowTypeMark(false);
            }
        }
    }
}
