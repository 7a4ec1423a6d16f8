namespace Mirevo.Client.Economy;

/// <summary>A place of an avatar's outfit, with what it wears there.</summary>
public class UIBagChessPlayerDecorateItem : UILink
{
    public Image imgType;
    public Text txtType;
    public Node goItemParent, goNew;

    ITEMTYPE _curType;
    Action<ITEMTYPE>? _clickCallback;
    UIGoodsItem? _equipItem;

    /// <param name="ids">What it wears there, if anything.</param>
    public void InitU(ITEMTYPE tp, GoodsIds? ids, Action<ITEMTYPE>? callback, GoodsDataChessPlayer avatar)
    {
        DoInitIfDont();
        (_curType, _clickCallback) = (tp, callback);
        imgType.SetSpriteDynamic($"ck_type_{(int)tp}");
        txtType.Content = GoodsData.TypeName(tp);
        var worn = BagDataMgr.Instance.GetGoodsData(ids);
        goItemParent.SetActive(worn != null);
        if (worn != null)
            UIGoodsItem.ShowAt(ref _equipItem, goItemParent, worn, _ => Click())?.SetShowCount(bShow: false, null);
        goNew.SetActive(avatar.GetDecorateRedPointState(tp));
    }

    public void Click() => _clickCallback?.Invoke(_curType);
}
