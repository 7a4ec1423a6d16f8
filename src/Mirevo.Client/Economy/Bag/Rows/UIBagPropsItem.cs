namespace Mirevo.Client.Economy;

/// <summary>Something to use in a list of the bag. Always says how many there are.</summary>
public class UIBagPropsItem : UILink
{
    const int CountSize = 22;

    public Node panle, goSelected, goNew;

    BagPropsData? _bagPropsData;
    Action<BagPropsData>? _actionClick;
    UIGoodsItem? _goodsItem;

    public void InitUI(BagPropsData data, Action<BagPropsData> action)
    {
        DoInitIfDont();
        (_bagPropsData, _actionClick) = (data, action);
        var cell = UIGoodsItem.ShowAt(ref _goodsItem, panle, data.goodsData, _ => Click());
        cell?.SetShowCount();
        cell?.SetCountSize(CountSize);
        goSelected.SetActive(data.isChoose);
        goNew.SetActive(data is { isNew: true, isChoose: false });
        if (data is { isNew: true, isChoose: true })
            BagDataMgr.Instance.RemoveNewGetGoods(data.goodsData.ID);
    }

    void Click()
    {
        if (_bagPropsData == null)
            return;
        if (goNew.ActiveSelf)
            BagDataMgr.Instance.RemoveNewGetGoods(_bagPropsData.goodsData.ID);
        goNew.SetActive(false);
        _actionClick?.Invoke(_bagPropsData);
    }
}
