namespace Mirevo.Client.Economy;

/// <summary>A purchase for real money that is under way.</summary>
public sealed class PaymentInfo
{
    const string TimeFormat = "yyyyMMddhhmmss";
    const uint Tenth = 10;

    public required ChargeData Row { get; init; }

    public PayPhase Phase { get; set; }

    /// <summary>The server's number of the order; empty until it has answered.</summary>
    public string OrderName { get; set; } = "";
    public string CallbackUrl { get; set; } = "";
    public string GoodsTokenUrl { get; set; } = "";

    /// <summary>What the payment service needs from the server.</summary>
    public string PayInfo { get; set; } = "";

    public string OrderTime { get; } = Util.GetSvrDateTime().ToString(TimeFormat, System.Globalization.CultureInfo.InvariantCulture);

    /// <summary>In hundredths, but on one channel in tenths.</summary>
    public uint Price => Row.ChannelType == CHANELTYPE.StrovoAndroid ? Row.Price / Tenth : Row.Price;

    public string Amount => $"{Price}";

    public string ProductName => Localization.GetText(Row.Desc, Row.Diamond);

    public bool IsBuyItem => Row.Show != "";
}

public enum PayPhase
{
    Start = 0,
    QuerySkus = 1,
    KeepOnline = 2,
    GenerateOrder = 3,
    Paying = 4,
    PayFinish = 5,
    WaitDeliver = 6,
    Finish = 7,
}
