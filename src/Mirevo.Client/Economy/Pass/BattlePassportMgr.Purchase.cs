using System.Collections;
using System.Text.Json;

namespace Mirevo.Client.Economy;

/// <summary>Buying a paid pass.</summary>
public partial class BattlePassportMgr
{
    const uint UsualType = 2;
    const string BoughtSound = "Sound/UI:battlepassbuy";

    RecommendConfig _recommendConfig = new();

    /// <summary>What the player's last pass cost.</summary>
    public uint LastBuyConsume { get; private set; }

    /// <summary>A better pass is offered before one is bought.</summary>
    public bool IsShowRecommend { get; private set; }

    /// <summary>The type that the player sees first: a recommended one, or one that costs as much as the last. 0 if nothing speaks for any.</summary>
    public uint GetShowBuyPassportDefaultView()
    {
        if (_recommendConfig.isSuccess && uint.TryParse(_recommendConfig.datas.GetValueOrDefault("group_id"), out var group)
            && GetBattlePassportDataByTypeID(group) != null)
            return group;
        var offers = PassportTypeDatas.Concat(PassportTypeSegmentDic.Values.SelectMany(static types => types));
        return offers.FirstOrDefault(type => LevelRange.Ends(type.LastBuyConsumes) is var (low, high)
                && low <= LastBuyConsume && LastBuyConsume < Math.Max(high, low + 1))?.TypeId
            ?? PassportTypeDatas.Find(type => type.TypeId == UsualType)?.TypeId ?? 0;
    }

    /// <summary>The player's coupon that makes a pass cheaper.</summary>
    public GoodsDataDeduction? GetGoodsDataDeduction(PassportData pass) => BagDataMgr.Instance.GetDeductionGoodsDatas(DEDUCTIONTYPE.Passport, true)
        .Find(coupon => coupon.PropData?.DeductionId == pass.Consumes.FirstOrDefault()?.Id && coupon.CanDeductionTypeIds.Contains(pass.TypeId));

    /// <summary>What a pass costs now.</summary>
    public PassPrice PriceOf(PassportData pass) => new(pass, GetGoodsDataDeduction(pass));

    /// <summary>Buys a pass, if the player may have it. A better one may be offered first.</summary>
    /// <param name="bAutoBuy">The player has agreed already.</param>
    public void CheckIsShowRecommend(PassportData? pass, bool bAutoBuy = false)
    {
        if (pass == null)
            return;
        if (!GetIsUnlockBuy(pass.TypeId, out var needed))
            UIPopupTips.Show(Localization.GetText("BattlePass_section_TipsContent_1",
                string.Join(", ", needed.Select(type => Localization.GetText($"BattlePass_PlanName_GeneralName_{type}")))));
        else if (!bAutoBuy && IsShowRecommend && CfgDataMgr.Instance.GetPassportTypeDataByTypeId(pass.TypeId) is { Recommend: not 0 and var better }
            && GetBattlePassportDataByTypeID(better) is { } recommended)
            UIPopupUpgradePassport.OpenUI(pass, recommended);
        else
            OnPayPassport(pass, bAutoBuy);
    }

    /// <summary>Asks the player for the price, and for more donuts if they aren't enough.</summary>
    /// <inheritdoc cref="CheckIsShowRecommend"/>
    public void OnPayPassport(PassportData pass, bool bAutoBuy = false, Action? succeedCallback = null)
    {
        if (!IsValid)
        {
            UIPopupTips.ShowLocalized("BattlePassport_Tips_9");
            return;
        }
        var (price, isCandy) = (PriceOf(pass), CfgDataMgr.Instance.GetItemType(pass.Consumes[0].Id) == ITEMTYPE.Money);
        var owned = isCandy ? BagDataMgr.Instance.CandyShowValue : BagDataMgr.Instance.DonutsShowValue;
        if (owned >= price.Now && bAutoBuy)
            Buy();
        else if (owned >= price.Now)
            UIPopupCandyTips.OpenUI(isCandy ? (int)price.Now : 0, isCandy ? 0 : (int)price.Now, Buy, Localization.GetText("BattlePassport_Tips_5"),
                Localization.GetText(isCandy ? "BattlePassport_Tips_17" : "BattlePassport_Tips_19", price.Now), CandyTipType.CandyTipDonuts);
        else if (isCandy)
            UIPopupTips.ShowLocalized("HallStoreNoCandy");
        else if (PayManager.PayOpened)
            UIPopupFastCharge.OpenUI((int)price.Now - owned, () => OnPayPassport(pass, bAutoBuy: true, succeedCallback));
        else
            UIPopupTips.ShowLocalized("HallCandy_DiamondBuyComment");

        void Buy() => ReqBuyBP(pass, price.Coupon, succeedCallback);
    }

    void ReqBuyBP(PassportData pass, GoodsDataDeduction? coupon, Action? succeedCallback) =>
        Hall.Ask(new CSReqUpgradePassport { Id = pass.Id, DeductionId = coupon?.ID ?? 0 }, (CSRspUpgradePassport bought) =>
        {
            NotifiBuyChargeSucceed(pass.TypeId);
            AwardConsumeHandler.Consume(bought.Consumes);
            AwardConsumeHandler.AddAward(bought.Awards);
            BagDataMgr.Instance.NotifyDataChange();
            AudioManager.PlayEffect(BoughtSound);
            UIPopupTips.ShowLocalized("BattlePassport_Tips_6");
            succeedCallback?.Invoke();
        }, once: true);

    IEnumerator ReqRecommendConfig()
    {
        var service = _recommendConfig;
        using var request = WebRequest.Get(
            $"{service.url}/pass/api/user/group?user_id={Uri.EscapeDataString(SelfPlayerInfo.UserId)}&season={Period}").Send();
        yield return request;
        if (request.Failure != WebFailure.None)
        {
            Log.Info($"No pass is recommended: {request.Error} ({service.url})");
            yield break;
        }
        try
        {
            service.Read(request.Text);
        }
        catch (JsonException exception)
        {
            Log.Info($"No pass is recommended, because the answer of {service.url} can't be read: {exception.Message}");
        }
    }
}
