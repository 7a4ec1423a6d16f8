using System.Collections;
using System.Text.Json;

namespace Mirevo.Client.Economy;

/// <summary>Buying a paid pass.</summary>
public partial class BattlePassportMgr
{
    const uint UsualType = 2;

    RecommendConfig _recommendConfig = new();

    /// <summary>What the player's last pass cost.</summary>
    public uint LastBuyConsume { get; private set; }

    /// <summary>A better pass is offered before one is bought.</summary>
    public bool IsShowRecommend { get; private set; }

    /// <summary>
    /// The type that the player sees first: a recommended one, or one that costs as much as the last. 0 if nothing speaks for any.
    /// </summary>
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
    public GoodsDataDeduction? GetGoodsDataDeduction(PassportData pass) =>
        BagDataMgr.Instance.GetDeductionGoodsDatas(DEDUCTIONTYPE.Passport, true)
        .Find(coupon => coupon.PropData?.DeductionId == pass.Consumes.FirstOrDefault()?.Id
            && coupon.CanDeductionTypeIds.Contains(pass.TypeId));

    /// <summary>What a pass costs now.</summary>
    public PassPrice PriceOf(PassportData pass) => new(pass, GetGoodsDataDeduction(pass));

    /// <inheritdoc cref="PassPurchase.Start"/>
    public void CheckIsShowRecommend(PassportData? pass, bool bAutoBuy = false)
    {
        if (pass != null)
            new PassPurchase(this, pass).Start(bAutoBuy);
    }

    /// <inheritdoc cref="PassPurchase.Pay"/>
    public void OnPayPassport(PassportData pass, bool bAutoBuy = false, Action? succeedCallback = null) =>
        new PassPurchase(this, pass, succeedCallback).Pay(bAutoBuy);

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
