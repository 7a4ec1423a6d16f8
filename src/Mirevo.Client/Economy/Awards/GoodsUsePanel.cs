/*
 * Describes the goods in a preview and offers what can be done with them. InitUI stores the goods
 * and whether sharing is allowed, then UpdateButtons derives each button from the bag's present
 * state. While the panel is enabled, changes of the bag or of what is in use run UpdateButtons
 * again, so the buttons follow without another InitUI.
 */
namespace Mirevo.Client.Economy;

/// <summary>Beside the preview of goods: what they are, and how to put them on or to get them.</summary>
public class GoodsUsePanel : UILink
{
    public UIMallGoodsItemDes Des;
    public Node btnUse, btnAccess, btnShare, InUse;
    public Text btnUseTxt;

    GoodsData? _goods;
    bool _canShare;

    /// <summary>Of cards the player may want to keep some.</summary>
    public void Use()
    {
        // A card that isn't in the bag fails the second test and takes the ordinary way below.
        if (_goods is { Type: ITEMTYPE.ExperienceCard or ITEMTYPE.ExpBonusCard or ITEMTYPE.CandyBonusCard, ID: var card }
            && BagDataMgr.Instance.GetGoodsData(card) is { } owned)
            UIPopupBagPropsSelect.Show(BagPropsData.CreatItem(owned, isChoose: false, isNew: false, param: false));
        else
            BagDataMgr.Instance.UsePopupwards(_goods);
    }

    public void FindOut() => UIPopupGoodAccess.OpenUI(_goods, mallGo: false, showTips: true, nameof(UIHallAwardShow), 0, null);

    public void Share() => GoodsSharing.Share(_goods);

    public void InitUI(GoodsData goods, bool canShare)
    {
        DoInitIfDont();
        (_goods, _canShare) = (goods, canShare);
        UpdateButtons();
    }

    protected override void HookEnable()
    {
        Follow(BagDataMgr.Instance.DataChangeDlg, UpdateButtons);
        When(BagDataMgr.Instance.GoodsUsingDlg, _ => UpdateButtons());
    }

    void UpdateButtons()
    {
        // Bag events are followed from enabling on, which doesn't depend on InitUI having set the
        // goods.
        if (_goods is not { } goods)
            return;
        Des.InitUI(goods, null);
        var isOwned = BagDataMgr.Instance.GetGoodsCount(goods.ID) > 0;
        // Has to be set before btnUse, which reads its ActiveSelf: goods in use don't offer to be
        // used again.
        InUse.SetActive(BagUse.IsUsed(goods));
        btnUse.SetActive(!InUse.ActiveSelf && isOwned && BagDataMgr.Instance.NeedPopupwardsShow(goods, debug: false));
        btnUseTxt.Content = BagDataMgr.Instance.GetPopupwardsBtnWords(goods);
        btnShare.SetActive(_canShare && GoodsSharing.CanShare(goods));
        // Owned goods, and those without a known source, get no such button.
        btnAccess.SetActive(!isOwned && GoodsSources.Of(goods).Count > 0);
    }
}
