/*
 * Fetches the offers for a returned player and hands them to the page that sells them. GetOffers
 * answers at once from _offers if it may, and otherwise asks the server, fills the goods in by tab
 * and keeps the resulting list. Sources reads the same list, so it is empty until the first
 * answer.
 */
namespace Mirevo.Client.Economy;

/// <summary>Sells what the player has missed.</summary>
public class CBackflowShop : PersonalActivity
{
    List<MallGoods>? _offers;

    public override int ATType => ActivityType.BackflowShop;
    public override uint AttachType => AttachTab.UIHallBackflowShop;

    protected override Reminder Reminds => Reminder.Once;

    protected override IEnumerable<Award> Sources =>
        _offers?.SelectMany(static offer => offer.MallGoodsData!.MallGoods.Contents) ?? [];

    /// <param name="isNew">Asks the server even if they are known.</param>
    public void GetOffers(bool isNew, Action<IEnumerable<MallGoods>> show)
    {
        if (_offers != null && !isNew)
        {
            show(_offers);
            return;
        }
        Hall.Ask(new CSReqReturnMall { GroupId = GroupId }, (CSRspReturnMall mall) =>
        {
            foreach (var (tab, goods) in mall.Goods)
                new MallTabFiller(BagDataMgr.Instance.Offers, tab, isOfMall: false).Fill(goods.MallGoods);
            // Reads the offers by tab from DicMallGoods and not from the reply, so the loop has to
            // come first.
            _offers = [.. mall.Goods.Keys.SelectMany(BagDataMgr.Instance.DicMallGoods.ListOf)];
            UpdateFunSkinData(remove: false);
            show(_offers);
        });
    }
}

[ResourceConfig("UI/Templates/Hall/Activity/UIHallBackflowShop")]
public class UIHallBackflowShop : OfferPage<CBackflowShop>
{
    protected override void Load(CBackflowShop activity, bool isNew) => activity.GetOffers(isNew, Fill);
}
