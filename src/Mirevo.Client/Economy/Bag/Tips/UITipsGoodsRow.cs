/*
 * Fills a row with a goods cell, the name in the colour of its quality, and a count or type name.
 */
namespace Mirevo.Client.Economy;

/// <summary>A row of <see cref="UIPopupTipsGoodsExt"/>.</summary>
public class UITipsGoodsRow : UILink
{
    public Node Cell;
    public Text txtName, txtInfo;

    UIGoodsItem? _cell;

    public void Show(GoodsData goods, eTipsInfo info)
    {
        // Showing the row again reuses the cell in _cell; without a cell, the texts are still
        // filled.
        UIGoodsItem.ShowAt(ref _cell, Cell, goods, static cell => FunctionSkip.OpenUIByGoodsData(cell.goodData, null, eTipsPos.Auto))
            ?.SetShowCount(bShow: false, null);
        (txtName.Content, txtName.Color) = (goods.Name, GlobalConfig.Instance.GetQualityColor((int)goods.Quality));
        txtInfo.Content = info == eTipsInfo.Count ? $"X {goods.Count:N0}" : goods.TypeStr;
    }
}
