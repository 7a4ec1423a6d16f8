namespace Mirevo.Client.Economy;

public partial class BagDataMgr
{
    public void ReqSellGoods(IList<CSDTItem> items, CSTcpMsg.Callback? callback) =>
        Hall.Ask(new CSReqSellItem { Items = { items } }, (CSRspSellItem sold) =>
        {
            AwardConsumeHandler.Consume(sold.Consumes);
            if (UIHallBag.HasInstance)
            {
                AwardConsumeHandler.AddAward(sold.Awards);
                UIPopupAwardFly.ShowAwards(sold.Awards);
            }
            else
                UIPopupAward.Show(Util.AwardMerge(sold.Awards), "", bQueue: false);
            NotifyDataChange();
            UIPopupTips.ShowLocalized("Bag_9");
        }, ended: callback, once: true);

    /// <summary>Turns the skins of a series into shards.</summary>
    /// <param name="consumes">The skins that go.</param>
    public void RspSellChessSkin(uint chessId, IList<Consume> consumes) =>
        Hall.Ask(new CSReqConvertDebris { ChessSkinSerie = chessId }, (CSRspConvertDebris shards) =>
        {
            AwardConsumeHandler.Consume(consumes);
            UIPopupAward.Show(AwardConsumeHandler.AddAward(shards.Debris));
            NotifyDataChange();
            UIPopupTips.ShowLocalized("Bag_33");
        }, once: true);
}
