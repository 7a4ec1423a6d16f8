namespace Mirevo.Client.Economy;

/// <summary>Items sold for real money.</summary>
[AutoCreateSingleton]
public class ShopMgr : Singleton<ShopMgr>
{
    /// <summary>Product ids of the payment channel, separated by semicolons.</summary>
    [Pending]
    public string GetSkusProductIdListStr() => "";

    /// <summary>Everything of a kind that a payment channel sells.</summary>
    [Pending]
    public List<ChargeData> GetChargeDatas(CHANELTYPE channelType, CHARGETYPE chargeType) => [];

    /// <summary>The price as text.</summary>
    /// <param name="isToUnit">With its currency.</param>
    [Pending]
    public string GetChannelInfoByChargeData(ChargeData row, bool isToUnit) => "";
}
