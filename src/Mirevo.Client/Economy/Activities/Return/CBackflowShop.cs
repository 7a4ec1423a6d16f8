namespace Mirevo.Client.Economy;

/// <summary>Sells what the player has missed.</summary>
public class CBackflowShop : PersonalActivity
{
    List<MallGoods> _offers = [];

    public override int ATType => ActivityType.BackflowShop;
    public override uint AttachType => AttachTab.UIHallBackflowShop;

    protected override Reminder Reminds => Reminder.Once;

    /// <summary>Asks the server once.</summary>
    public void GetOffers(Action<IEnumerable<MallGoods>> show)
    {
        if (_offers.Count > 0)
        {
            show(_offers);
            return;
        }
        Hall.Ask(new CSReqReturnMall { GroupId = GroupId }, (CSRspReturnMall mall) =>
        {
            foreach (var (tab, goods) in mall.Goods)
                new MallTabFiller(BagDataMgr.Instance.Offers, tab).Fill(goods.MallGoods);
            _offers = [.. mall.Goods.Keys.SelectMany(BagDataMgr.Instance.DicMallGoods.ListOf)];
            foreach (var offer in _offers)
                FunctionSkip.FunSkipData(offer.GoodsData, nameof(UIHallActivityBackflow), AttachType);
            show(_offers);
        });
    }
}

[ResourceConfig("UI/Templates/Hall/Activity/UIHallBackflowShop")]
public class UIHallBackflowShop : OfferPage<CBackflowShop>
{
    protected override void Show(CBackflowShop activity) => activity.GetOffers(Fill);
}
