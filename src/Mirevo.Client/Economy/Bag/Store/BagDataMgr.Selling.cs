namespace Mirevo.Client.Economy;

public partial class BagDataMgr
{
    public void ReqSellGoods(IList<CSDTItem> items, CSTcpMsg.Callback? callback) =>
        Ask(CSMsgID.ReqSellItem, new CSReqSellItem { Items = { items } }, rsp =>
        {
            if (rsp.SellItem is not { } sold)
                return;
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
        }, callback);

    /// <summary>Turns the skins of a series into shards.</summary>
    /// <param name="consumes">The skins that go.</param>
    public void RspSellChessSkin(uint chessId, IList<Consume> consumes) =>
        Ask(CSMsgID.ReqConvertDebris, new CSReqConvertDebris { ChessSkinSerie = chessId }, rsp =>
        {
            AwardConsumeHandler.Consume(consumes);
            UIPopupAward.Show(AwardConsumeHandler.AddAward(rsp.ConvertDebris?.Debris ?? []));
            NotifyDataChange();
            UIPopupTips.ShowLocalized("Bag_33");
        }, null);
}
