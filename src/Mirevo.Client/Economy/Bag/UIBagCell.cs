/*
 * Shows one item with its marks, and passes clicks to the callback from the latest Show.
 */
namespace Mirevo.Client.Economy;

/// <summary>Something in the bag, in a grid.</summary>
public class UIBagCell : UILink
{
    const float Size = 1.12f;

    public Node Place, Chosen, New, Used;

    Action<GoodsData>? _clicked;
    UIGoodsItem? _cell;

    /// <param name="isMarked">Ticks it.</param>
    public void Show(GoodsData goods, bool isChosen, bool isMarked, Action<GoodsData> clicked)
    {
        _clicked = clicked;
        // Null means that the pool gave no cell; the marks below are set regardless.
        if (UIGoodsItem.ShowAt(ref _cell, Place, goods, Click) is { } cell)
            cell.Node.LocalScale = new Vector3(Size);
        Chosen.SetActive(isChosen);
        New.SetActive(goods.IsNewGet);
        Used.SetActive(isMarked);
    }

    void Click(UIGoodsItem cell)
    {
        // A cell that was given no goods ignores the click.
        if (cell.goodData is { } goods)
            _clicked?.Invoke(goods);
    }
}
