namespace Mirevo.Client.Economy;

/// <summary>
/// Handles a click on "buy": opens the right confirmation window, offers a top-up if the player can't afford it, and sends the
/// request through the bag.
/// </summary>
sealed class MallPurchase
{
    /// <summary>The player buys, or goes away: whatever asks something on the way to a purchase closes.</summary>
    public static readonly Signal Ended = new();

    readonly MallConsume _offer;
    readonly int _count;
    readonly int _price;

    /// <summary>Explains the price to the player.</summary>
    readonly bool _isDiscounted;

    public MallPurchase(MallConsume offer, int count)
    {
        (_offer, _count, _price) = (offer, count, offer.GetMallGoodsPrice(count));
        _isDiscounted = (long)count * offer.OriginalPrice != _price;
    }

    GoodsData Currency => _offer.consumeData!;

    MallPayment Payment => new(_offer, _count);

    /// <returns>Text key for the reason why the offer can't be bought, or null.</returns>
    public static string? Refusal(MallConsume? offer, int count)
    {
        if (offer?.MallGoodsData is not { } data || offer.IsShowDown)
            return "HallMall_26";
        if (!MallGoods.CanRepeatedBuy(data, offer.goodsData))
            return "Store_Owned_WindowContent_1";
        var limit = data.MallGoods?.SellCountLimit ?? 0;
        return count <= 0 || limit != 0 && PurchasePeriod.Bought(data) + (ulong)count > limit ? "HallMall_9" : null;
    }

    public void Start()
    {
        if (_offer.consumeData == null)
            UIPopupGoodAccess.OpenUI(_offer.goodsData, mallGo: true, showTips: false, "UIHallMall", 0, null);
        else if (!OpenBuyWindow())
        {
            AskByCurrency();
            UIPopupTeamMall.DestroyInstance(); // the question takes its place
        }
    }

    /// <summary>Some offers have their own window, which leads back here.</summary>
    bool OpenBuyWindow()
    {
        if (UIPopupBuyBox.HasInstance || UIPopupMallBuy.HasInstance || UIPopupTeamMall.HasInstance)
            return false;
        var row = _offer.MallGoodsData!.MallGoods;
        if (_offer.goodsData?.Type == ITEMTYPE.RandChest && _offer.MoneyOffCount > 0)
            UIPopupBuyBox.OpenUI(_offer, _count);
        else if (BagDataMgr.Instance.GetTeamMallGoodsByGroup(row?.GroupId ?? 0).Count > 0)
            UIPopupTeamMall.OpenUI(_offer);
        else if (row is { BulkBuying: true })
            UIPopupMallBuy.OpenUI(_offer, _count, Localization.GetText("HallMall_6", true));
        else
            return false;
        return true;
    }

    void AskByCurrency()
    {
        switch (Currency.Type)
        {
            case ITEMTYPE.Money when Owned < _price:
                if (_isDiscounted && Payment.IsWithinReach)
                    Ask(Payment.Start);
                else
                    Payment.Start();
                break;
            case ITEMTYPE.ExpiredSkinDebris:
                Ask(() => Payment.PayInShards(askAlways: !_isDiscounted));
                break;
            case ITEMTYPE.Money or ITEMTYPE.Diamond:
                Ask(null);
                break;
            case var _ when Owned < _price:
                MallPayment.Tell("HallMall_7", Currency.Name);
                break;
            default:
                Ask(null);
                break;
        }
    }

    long Owned => BagDataMgr.Instance.GetGoodsCount(Currency.ID, Currency.InstanceId);

    /// <param name="confirm">If null, the window itself buys the item.</param>
    void Ask(Action? confirm)
    {
        if (_isDiscounted)
            UIPopupMallConsume.OpenUI(_offer, _count, confirm);
        else
            UIPopupMallTips.OpenUI(_offer, _count, confirm);
    }
}
