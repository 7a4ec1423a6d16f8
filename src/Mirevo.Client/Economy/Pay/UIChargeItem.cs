/*
 * Shows one heap of donuts and starts its purchase. InitUI must supply a row before Buy does
 * anything, and can be called again to reuse the item for another row. SetRemmendState switches
 * the recommendation mark, which Initialize hides.
 */
namespace Mirevo.Client.Economy;

/// <summary>A heap of donuts for real money.</summary>
[ResourceConfig("UI/Templates/Hall/Mall/UIChargeItem")]
public class UIChargeItem : UILink
{
    public Text textCount, textCost, textExtraDiamond;
    public Node picExtraDiamond, goRemmend;
    public Image picBack;

    ChargeData? _chargeData;

    public override void Initialize() => goRemmend.SetActive(false);

    public void Buy()
    {
        if (_chargeData != null)
            PayManager.StartPayOnce(_chargeData);
    }

    /// <param name="postfix">Of the picture's name.</param>
    public void InitUI(ChargeData row, string postfix)
    {
        DoInitIfDont();
        _chargeData = row;
        textCost.Content = ShopMgr.Instance.GetChannelInfoByChargeData(row, isToUnit: true);
        textCount.Content = Localization.GetText(row.Desc, row.Diamond);
        picBack.SetSpriteDynamic(row.Icon + postfix);
        // The first-purchase bonus wins over ExtraDiamond. Once the history holds this Id, an
        // ExtraDiamond of 50 is shown as 50, and 0 hides the mark.
        var isFirst = row.Add != 0 && !SelfPlayerInfo.PayHistoryDic.ContainsKey(row.Id);
        picExtraDiamond.SetActive(isFirst || row.ExtraDiamond != 0);
        textExtraDiamond.Content = isFirst
            ? Localization.GetText("HallStore_27", true) : Localization.GetText("HallStore_28", row.ExtraDiamond);
    }

    public void SetRemmendState(bool isRecommended) => goRemmend.SetActive(isRecommended);
}
