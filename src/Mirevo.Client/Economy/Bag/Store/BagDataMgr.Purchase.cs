namespace Mirevo.Client.Economy;

/// <summary>Buys offers of the mall for currencies of the game.</summary>
public partial class BagDataMgr
{
    /// <summary>A publishing platform moves donuts itself, which takes longer.</summary>
    const float LongestDonutWait = 20;

    const int MostOpenedAtOnce = 100;

    /// <summary>An offer was bought. Shops outside the mall keep lists of their own.</summary>
    public readonly Signal<(uint MallId, CSRspBuyMallGoods Answer)> BoughtDlg = new();

    public void OnBuyMallGoods(MallConsume mallConsume, int count)
    {
        if (!mallConsume.IsShow)
        {
            UIPopupTips.ShowLocalized("Mall_3");
            return;
        }
        UIPopupFastCharge.DestroyInstance();
        MallPurchase.CloseWindows();
        var isSlow = OrskParam.IsOrskChannel && mallConsume.consumeData?.Type == ITEMTYPE.Diamond;
        var request = new CSReqBuyMallGoods
        {
            GoodsId = mallConsume.MallId, Count = (uint)count, ConsumeNum = mallConsume.ConsumeId,
            DeductionUid = { mallConsume.CalcCostDedutionDatas(count).Select(coupon => coupon.InstanceId) },
        };
        Hall.Ask(request, (CSRspBuyMallGoods bought) => TakePurchase(mallConsume.MallId, bought), ended: _ =>
        {
            NotifyDataChange();
            UIHallMallGeneral.UpdateUI = UIHallMallFragment.UpdateUI = true;
        }, once: true, patience: isSlow ? LongestDonutWait : LongestWait);
    }

    /// <summary>Whether the player's candy covers a price.</summary>
    public bool CheckBuyEggConsume(int needMoenyCount, out int diamondCount, out int moenyCount)
    {
        diamondCount = 0;
        moenyCount = Math.Max(0, needMoenyCount);
        return needMoenyCount >= 1 && GetGoodsCountByType(ITEMTYPE.Money) >= needMoenyCount;
    }

    /// <summary>Whether the player can pay so much of a type.</summary>
    public bool CheckConsumeEnough(ITEMTYPE tp, int count, out int moenyCount, out int diamondCount)
    {
        (moenyCount, diamondCount) = (0, 0);
        if (tp == ITEMTYPE.Money)
            return CheckBuyEggConsume(count, out diamondCount, out moenyCount);
        if (tp == ITEMTYPE.Diamond)
        {
            if (!PayManager.OpenDonuts)
                return false;
            diamondCount = count;
        }
        return GetGoodsCountByType(tp) >= count;
    }

    /// <inheritdoc cref="CheckConsumeEnough(ITEMTYPE, int, out int, out int)"/>
    public bool CheckConsumeEnough(Consume? consume, out int moenyCount, out int diamondCount)
    {
        (moenyCount, diamondCount) = (0, 0);
        return consume != null && GoodsData.GetGoodsData(consume.Id, ITEMTYPE.Null) is { } goods
            && CheckConsumeEnough(goods.Type, (int)consume.Count, out moenyCount, out diamondCount);
    }

    void TakePurchase(uint offer, CSRspBuyMallGoods bought)
    {
        AwardConsumeHandler.Consume(bought.Consumes);
        NoteBought(offer, bought);
        if (bought.Awards.Count == 0)
            return;
        var applied = AwardConsumeHandler.AddAward(bought.Awards);
        if (GoodsData.Create(bought.Awards[0].Id, bought.Awards[0].Count) is GoodsDataBox box && HasKeys(box, box.Count))
            OnOpenRandBox(box, Math.Clamp(box.Count, 1, MostOpenedAtOnce));
        else if (OnlineState.InLobby)
            UIPopupAward.Show(applied);
    }

    /// <summary>All lists show at once how often the player has bought it.</summary>
    void NoteBought(uint offer, CSRspBuyMallGoods bought)
    {
        foreach (var offers in (ReadOnlySpan<Dictionary<uint, List<MallGoods>>>)[DicMallGoodTeam, DicMallGoods, Dic1RecommendGoods, Dic2RecommendGoods])
            foreach (var list in offers.Values)
                if (list.Find(goods => goods.MallId == offer)?.MallGoodsData is { } record)
                    (record.BuyCount, record.LastResetTime) = (bought.BuyCount, bought.LastResetTime);
        BoughtDlg.Invoke((offer, bought));
    }
}
