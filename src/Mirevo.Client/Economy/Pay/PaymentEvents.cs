using System.Globalization;

namespace Mirevo.Client.Economy;

/// <summary>Events by which the services that advertise the game count purchases.</summary>
static class PaymentEvents
{
    /// <summary>The regional publisher's channel for Vietnam.</summary>
    const int RegionalChannel = 35;

    /// <summary>Packs with an event of their own, by price in cents.</summary>
    static readonly Dictionary<uint, string> _dollarPacks = new()
    {
        [99] = "m7x2pw", [499] = "t9r4hn", [999] = "wjcyqe", [1999] = "f5n1gd", [4999] = "z8k3bs", [9999] = "hpvmxr",
    };

    public static void Report(ChargeData row)
    {
        var platform = PlatformBridge.Instance;
        var price = (row.Price / 100f).ToString(CultureInfo.InvariantCulture);
        if (row.Unit == CURRENCYTYPE.CurrencyRmb)
            platform.TrackEvent("PAY_CNY_" + price);
        else if (row.Unit == CURRENCYTYPE.CurrencyDollar)
            platform.TrackEvent(_dollarPacks.GetValueOrDefault(row.Price, "PAY_USD_" + price));
        else if (row.Unit == CURRENCYTYPE.CurrencyVietnameseDong && (int)row.ChannelType == RegionalChannel && AppUtil.IsPelnoChannel)
            platform.TrackEvent("PAY_VND_" + price);
        platform.FirebaseLogEvent(FirebaseEventNames.InAppPurchase, price);
    }
}
