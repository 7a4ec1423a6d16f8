namespace Mirevo.Client.Economy;

/// <summary>Offers the paid pass in large, with its best awards.</summary>
public class UIBuyBPItem : UINewBuyBPItem
{
    /// <summary>What comes back to the buyer.</summary>
    public Text TipsTxt;

    /// <summary>Contains the awards.</summary>
    public Node AwardContent;

    readonly List<UIGoodsItem> _awards = [];

    public override void Init(IReadOnlyList<PassportData> datas)
    {
        base.Init(datas);
        _awards.ShowFor(BattlePassportMgr.Instance.GetShowAwards(), AwardContent);
    }

    public override void RefreshBtnState()
    {
        base.RefreshBtnState();
        TipsTxt.Content = Localization.GetText(Offer == null ? "BattlePassport_Tips_16" : "BattlePassport_Tips_22");
    }
}
