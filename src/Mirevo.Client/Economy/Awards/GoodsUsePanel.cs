namespace Mirevo.Client.Economy;

/// <summary>Beside the preview of goods: what they are, and how to put them on or to get them.</summary>
public class GoodsUsePanel : UILink
{
    public UIMallGoodsItemDes Des;
    public Node btnUse, btnAccess, InUse;
    public Text btnUseTxt;

    readonly Following _following = new();
    GoodsData? _goods;

    public override void Initialize()
    {
        AddClickEvent("btnUse", () => BagDataMgr.Instance.UsePopupwards(_goods));
        AddClickEvent("btnAccess", () => UIPopupGoodAccess.OpenUI(_goods, mallGo: false, showTips: true, nameof(UIHallAwardShow), 0, null));
    }

    public void InitUI(GoodsData goods)
    {
        DoInitIfDont();
        _goods = goods;
        UpdateButtons();
    }

    protected override void HookEnable()
    {
        _following.Follow(BagDataMgr.Instance.DataChangeDlg, UpdateButtons);
        _following.Follow(BagDataMgr.Instance.GoodsUsingDlg, _ => UpdateButtons());
    }

    protected override void HookDisable() => _following.End();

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
