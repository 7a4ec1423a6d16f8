namespace Mirevo.Client.Economy;

/// <summary>Leads the player through the purchase of a paid pass.</summary>
sealed class PassPurchase(BattlePassportMgr passes, PassportData pass, Action? bought = null)
{
    const string Sound = "Sound/UI:battlepassbuy";

    /// <summary>Keys of what the player is asked before he pays with donuts.</summary>
    public (string Title, string Text) Question { get; init; } = ("BattlePassport_Tips_5", "BattlePassport_Tips_19");

    /// <summary>Leads to more donuts. By default, those that are missing can be bought on the spot.</summary>
    public Action? TopUp { get; init; }

    /// <summary>If the player may have it. A better one may be offered first.</summary>
    /// <param name="isAgreed">The player has agreed already.</param>
    public void Start(bool isAgreed)
    {
        if (!passes.GetIsUnlockBuy(pass.TypeId, out var needed))
            UIPopupTips.Show(Localization.GetText("BattlePass_section_TipsContent_1",
                Localization.Enumerate(needed.Select(static type => Localization.GetText($"BattlePass_PlanName_GeneralName_{type}")))));
        else if (!isAgreed && passes.IsShowRecommend
            && CfgDataMgr.Instance.GetPassportTypeDataByTypeId(pass.TypeId) is { Recommend: not 0 and var better }
            && passes.GetBattlePassportDataByTypeID(better) is { } recommended)
            UIPopupUpgradePassport.OpenUI(pass, recommended);
        else
            Pay(isAgreed);
    }

    /// <summary>Asks the player for the price, and for more donuts if they aren't enough.</summary>
    /// <inheritdoc cref="Start"/>
    public void Pay(bool isAgreed)
    {
        if (!passes.IsValid)
        {
            UIPopupTips.ShowLocalized("BattlePassport_Tips_9");
            return;
        }
        var price = passes.PriceOf(pass);
        var (isCandy, owned) = (price.IsCandy, price.IsCandy ? BagDataMgr.Instance.CandyShowValue : BagDataMgr.Instance.DonutsShowValue);
        if (owned >= price.Now && isAgreed)
            Buy(price.Coupon);
        else if (owned >= price.Now)
            UIPopupCandyTips.OpenUI(isCandy ? (int)price.Now : 0, isCandy ? 0 : (int)price.Now, () => Buy(price.Coupon),
                Localization.GetText(Question.Title),
                Localization.GetText(isCandy ? "BattlePassport_Tips_17" : Question.Text, price.Now),
                CandyTipType.CandyTipDonuts);
        else if (isCandy)
            UIPopupTips.ShowLocalized("HallStoreNoCandy");
        else if (PayManager.PayOpened && TopUp != null)
            UIPopupDialog.Confirm(Localization.GetText("HallCandy_AskBuyComment2"), TopUp, "HallCandy_DiamondBuyComment2");
        else if (PayManager.PayOpened)
            UIPopupFastCharge.OpenUI((int)price.Now - owned, () => Pay(isAgreed: true));
        else
            UIPopupTips.ShowLocalized("HallCandy_DiamondBuyComment");
    }

    void Buy(GoodsDataDeduction? coupon) =>
        Hall.Ask(new CSReqUpgradePassport { Id = pass.Id, DeductionId = coupon?.ID ?? 0 }, (CSRspUpgradePassport answer) =>
        {
            passes.NotifiBuyChargeSucceed(pass.TypeId);
            AwardConsumeHandler.Consume(answer.Consumes);
            AwardConsumeHandler.AddAward(answer.Awards);
            BagDataMgr.Instance.NotifyDataChange();
            AudioManager.PlayEffect(Sound);
            UIPopupTips.ShowLocalized("BattlePassport_Tips_6");
            bought?.Invoke();
        }, once: true);
}
