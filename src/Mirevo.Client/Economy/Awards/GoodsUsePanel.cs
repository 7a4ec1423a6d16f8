namespace Mirevo.Client.Economy;

/// <summary>Beside the preview of goods: what they are, and how to put them on or to get them.</summary>
public class GoodsUsePanel : UILink
{
    public UIMallGoodsItemDes Des;
    public Node btnUse, btnAccess, InUse;
    public Text btnUseTxt;

    GoodsData? _goods;

    public void Use() => BagDataMgr.Instance.UsePopupwards(_goods);

    public void FindOut() => UIPopupGoodAccess.OpenUI(_goods, mallGo: false, showTips: true, nameof(UIHallAwardShow), 0, null);

    public void InitUI(GoodsData goods)
    {
        DoInitIfDont();
        _goods = goods;
        UpdateButtons();
    }

    protected override void HookEnable()
    {
        Follow(BagDataMgr.Instance.DataChangeDlg, UpdateButtons);
        When(BagDataMgr.Instance.GoodsUsingDlg, _ => UpdateButtons());
    }

    void UpdateButtons()
    {
        if (_goods is not { } goods)
            return;
        Des.InitUI(goods, null);
        var isOwned = BagDataMgr.Instance.GetGoodsCount(goods.ID, "") > 0;
        InUse.SetActive(BagUse.IsUsed(goods));
        btnUse.SetActive(!InUse.ActiveSelf && isOwned && BagDataMgr.Instance.NeedPopupwardsShow(goods, debug: false));
        btnUseTxt.Content = BagDataMgr.Instance.GetPopupwardsBtnWords(goods);
        btnAccess.SetActive(!isOwned && GoodsSources.Of(goods).Count > 0);
    }
}
