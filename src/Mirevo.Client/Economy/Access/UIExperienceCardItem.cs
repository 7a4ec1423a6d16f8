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
        UIGoodsItem.ShowAt(ref _cell, point, goods, _ => Click());
        (txtName.Content, txtType.Content) = (goods.Name, goods.TypeStr);
        btnAccess.SetActive(GoodsSources.Of(goods).Count > 0);
    }

    public void Click()
    {
        if (btnAccess.ActiveSelf)
            _access?.Invoke(_goods!);
    }
}
