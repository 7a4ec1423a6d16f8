namespace Mirevo.Client.Economy;

/// <summary>Buys offers of the mall for currencies of the game, and sells what the player has.</summary>
sealed class MallOrders(BagDataMgr bag)
{
    /// <summary>Seconds. A publishing platform moves donuts itself, which takes longer.</summary>
    const float Patience = 5, PlatformPatience = 20;

    const int MostOpenedAtOnce = 100;

    public void Buy(MallConsume offer, int count)
    {
        if (!offer.IsShow)
        {
            UIPopupTips.ShowLocalized("Mall_3");
            return;
        }
        bag.BuyingDlg.Invoke();
        var isSlow = OrskParam.IsOrskChannel && offer.consumeData?.Type == ITEMTYPE.Diamond;
        var request = new CSReqBuyMallGoods
        {
            GoodsId = offer.MallId, Count = (uint)count, ConsumeNum = offer.ConsumeId,
            DeductionUid = { offer.CalcCostDedutionDatas(count).Select(static coupon => coupon.InstanceId) },
        };
        Hall.Ask(request, (CSRspBuyMallGoods bought) => Take(offer.MallId, bought), ended: _ => bag.NotifyDataChange(),
            once: true, patience: isSlow ? PlatformPatience : Patience);
    }

    public void Sell(IList<CSDTItem> items, CSTcpMsg.Callback? callback) =>
        Hall.Ask(new CSReqSellItem { Items = { items } }, (CSRspSellItem sold) =>
        {
            AwardConsumeHandler.Consume(sold.Consumes);
            bag.SoldDlg.Invoke(AwardConsumeHandler.AddAward(Util.AwardMerge(sold.Awards)));
            bag.NotifyDataChange();
            UIPopupTips.ShowLocalized("Bag_9");
        }, ended: callback, once: true);

    /// <summary>Turns the skins of a series into shards.</summary>
    /// <param name="skins">Those that go.</param>
    public void SellSkins(uint series, IList<Consume> skins) =>
        Hall.Ask(new CSReqConvertDebris { ChessSkinSerie = series }, (CSRspConvertDebris shards) =>
        {
            AwardConsumeHandler.Consume(skins);
            AwardConsumeHandler.Give(shards.Debris);
            bag.NotifyDataChange();
            UIPopupTips.ShowLocalized("Bag_33");
        }, once: true);

    /// <summary>Whether the player's candy covers a price.</summary>
    public bool HasCandy(int price, out int candy)
    {
        candy = Math.Max(0, price);
        return price >= 1 && bag.Owned.CountOf(ITEMTYPE.Money) >= price;
    }

    /// <summary>Whether the player can pay so much of a type.</summary>
    public bool CanPay(ITEMTYPE type, int price, out int candy, out int donuts)
    {
        (candy, donuts) = (0, 0);
        if (type == ITEMTYPE.Money)
            return HasCandy(price, out candy);
        if (type == ITEMTYPE.Diamond)
        {
            if (!PayManager.OpenDonuts)
                return false;
            donuts = price;
        }
        return bag.Owned.CountOf(type) >= price;
    }

    /// <summary>Bought chests are opened at once if the player has the keys.</summary>
    void Take(uint offer, CSRspBuyMallGoods bought)
    {
        AwardConsumeHandler.Consume(bought.Consumes);
        bag.Offers.NoteBought(offer, bought);
        bag.BoughtDlg.Invoke((offer, bought));
        if (bought.Awards.Count == 0)
            return;
        var applied = AwardConsumeHandler.AddAward(bought.Awards);
        if (GoodsData.Create(bought.Awards[0].Id, bought.Awards[0].Count) is GoodsDataBox box && bag.Chests.HasKeys(box, box.Count))
            bag.OnOpenRandBox(box, Math.Clamp(box.Count, 1, MostOpenedAtOnce));
        else
            UIPopupAward.Show(applied);
    }
}
