namespace Mirevo.Client.Economy;

/// <summary>What is sold for real money on this channel.</summary>
[AutoCreateSingleton]
public class ShopMgr : Singleton<ShopMgr>
{
    readonly PbResListHolder<ChargeInfo, ChargeData> _chargeItems = new("Config/resbin/chargeinfo.bin");

    static PlatformBridge Platform => PlatformBridge.Instance;

    static CHANELTYPE Channel => (CHANELTYPE)Platform.GetPayChannelId();

    /// <summary>Rows of this channel, in its currency.</summary>
    IEnumerable<ChargeData> OwnRows =>
        _chargeItems.Datas.Where(row => row.ChannelType == Channel
            && (!Platform.CheckDistinguishCurrency(Channel) || (uint)row.Unit == Platform.unitId));

    /// <summary>Product ids of the payment channel, separated by semicolons.</summary>
    public string GetSkusProductIdListStr() =>
        string.Join(';', _chargeItems.Datas.Where(row => row.ChannelType == Channel).Select(Util.GetChargeProductId));

    /// <summary>Everything of a kind that a payment channel sells.</summary>
    public List<ChargeData> GetChargeDatas(CHANELTYPE channelType, CHARGETYPE chargeType) =>
        [.. _chargeItems.Datas.Where(row => row.ChannelType == channelType && row.Type == chargeType)];

    /// <summary>The cheapest first.</summary>
    /// <param name="isForStore">Without what belongs to activities and offers.</param>
    public bool GetChargeDatas(out List<ChargeData> rows, bool isForStore)
    {
        rows = [.. OwnRows.Where(row => !isForStore || row.PrivatePara == 0).OrderBy(row => row.Price)];
        return rows.Count > 0;
    }

    /// <summary>Of any channel.</summary>
    public ChargeData? GetChargeDataById(uint id) => _chargeItems.Datas.FirstOrDefault(row => row.Id == id);

    public bool GetPassportChargeDatas(out List<ChargeData> rows, int privatePara)
    {
        rows = [.. OwnRows.Where(row => row.PrivatePara == privatePara)];
        return rows.Count > 0;
    }

    public void GetFirstChargeDatas(out List<ChargeData> rows) =>
        rows = [.. OwnRows.Where(row => row is { Type: CHARGETYPE.ChargeFirst, PrivatePara: not 0 })];

    /// <summary>The price as text: what the shop itself says, else the one of the table.</summary>
    /// <param name="isToUnit">With its currency.</param>
    public string GetChannelInfoByChargeData(ChargeData row, bool isToUnit)
    {
        var price = PayManager.Instance.GetCurrencyStrByCandies(Util.GetChargeProductId(row)) is { Length: > 0 } told
            ? told : PriceText.Of(row.Unit, row.Price, isToUnit);
        return Platform.IsCbChannelID() ? TextFixer.getInstance.GetArabicStr(price) : price;
    }
}
