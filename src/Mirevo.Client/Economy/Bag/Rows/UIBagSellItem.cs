namespace Mirevo.Client.Economy;

/// <summary>Something to wear in a list of the bag. What the player doesn't have is grey.</summary>
public class UIBagSellItem : UILink
{
    public Node panle, select, goNew, curUse;

    BagSellData? _data;
    UIGoodsItem? _uiGoodsItem;

    public void InitUI(BagSellData data, bool isRectangle)
    {
        DoInitIfDont();
        _data = data;
        if (UIGoodsItem.ShowAt(ref _uiGoodsItem, panle, data.Data, _ => Click(), isRectangle) is not { } cell)
            return;
        cell.SetGray(data.Data.Count < 1);
        cell.SetShowCount(data.Data.Count > 1, null);
        var isNew = IsNew(data.Data);
        goNew.SetActive(isNew);
        select.SetActive(data.isChoose);
        curUse.SetActive(data.isNowUse);
        if (isNew && data is { isChoose: true, Data.Type: not ITEMTYPE.ChessPlayerModel })
            Forget();
    }

    /// <summary>An avatar that the player has is also new if there is something new that it can wear.</summary>
    static bool IsNew(GoodsData goods) =>
        goods is { Type: ITEMTYPE.ChessPlayerModel, Count: > 0 } && BagDataMgr.Instance.GetChessPlayer(goods.ParentId) is { IsNewGet: true }
        || goods.IsNewGet && ABHelper.IsInWhiteResByData(goods);

    void Click()
    {
        if (_data == null || !SelfPlayerInfo.CheckFunctionOpen(SWITCHTYPE.BagSellItem))
            return;
        if (goNew.ActiveSelf)
            Forget();
        _data.ClickCallBack?.Invoke(_data);
    }

    void Forget()
    {
        goNew.SetActive(false);
        BagDataMgr.Instance.RemoveNewGetGoods(_data!.Data.ID);
    }
}
