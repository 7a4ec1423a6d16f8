namespace Mirevo.Client.Economy;

/// <summary>Something that the player had for a while.</summary>
public class UIExperienceCardItem : UILink
{
    public Node point, btnAccess;
    public Text txtName, txtType;

    GoodsData? _goods;
    Action<GoodsData>? _access;
    UIGoodsItem? _cell;

    public void InitUI(GoodsData goods, Action<GoodsData> access)
    {
        DoInitIfDont();
        (_goods, _access) = (goods, access);
        UIGoodsItem.ShowAt(ref _cell, point, goods, Explain);
        (txtName.Content, txtType.Content) = (goods.Name, goods.TypeStr);
        btnAccess.SetActive(GoodsSources.Of(goods).Count > 0);
    }

    public void Click() => _access?.Invoke(_goods!);

    /// <summary>Leads to where it can be got. If there is no such place, says at least what it was.</summary>
    void Explain(UIGoodsItem cell)
    {
        if (btnAccess.ActiveSelf)
            Click();
        else
            UIPopupTipsExt.ShowItem(cell.Node, _goods);
    }
}
