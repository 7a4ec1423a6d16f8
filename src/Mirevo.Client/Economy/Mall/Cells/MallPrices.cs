namespace Mirevo.Client.Economy;

/// <summary>The price buttons of an offer in a row. Reuses them when another offer is shown.</summary>
public sealed class MallPrices(Node row)
{
    readonly List<UILink> _buttons = [];

    /// <param name="hasReductions">Offers reductions for several pieces, too.</param>
    public void Show(MallGoods? goods, bool hasReductions)
    {
        Hide();
        if (goods == null)
            return;
        if (goods.IsForMoney && PayManager.PayOpened)
            Take<UIMallMoneyBtn>()?.InitUI(goods);
        foreach (var price in goods.ListMallConsume)
        {
            if (goods.ListMallConsume.Count > 1 && !hasReductions)
                Take<UIMallGoodBtn>()?.InitUI(price, 1, null);
            else
                Take<UIMallOriginalBtn>()?.InitUI(price, 1, null);
            if (hasReductions && price.MoneyOffCount > 0)
                Take<UIMallSaleBtn>()?.InitUI(price, price.MoneyOffCount, null);
        }
    }

    public void Hide()
    {
        foreach (var button in _buttons)
            button.Node.SetActive(false);
    }

    T? Take<T>() where T : UILink
    {
        if (_buttons.Find(static button => button is T && !button.Node.ActiveSelf) is not T free)
        {
            if (SceneObjectPoolMgr.Alloc(ResourceConfigAttribute.GetResouceKey<T>(), row)?.Get<T>() is not { } made)
                return null;
            _buttons.Add(free = made);
        }
        free.Node.SetActive(true);
        free.Node.SetLast();
        return free;
    }
}
