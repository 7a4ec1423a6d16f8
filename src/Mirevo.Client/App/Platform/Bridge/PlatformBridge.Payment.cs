using System.Text.Json.Nodes;

namespace Mirevo.Client.App;

/// <summary>Purchases for real money. Others handle the order; this passes it to the host.</summary>
public partial class PlatformBridge
{
    /// <summary>Result of an answer that can't be read.</summary>
    const int UnreadableResult = 4;

    /// <summary>The shop repeats the receipt of an earlier purchase, for the server.</summary>
    public readonly Signal<string> ReceiptCame = new();

    /// <summary>The player has to log in again to pay. The purchase is forgotten.</summary>
    public readonly Signal PaymentBroken = new();

    /// <summary>Currency of the shop that the device belongs to.</summary>
    public uint unitId = 2;

    string _zoneId = "";
    Action<PayResult, string>? _payResultCallback;
    Action<PayResult, string>? _paymentDoneCallback;

    /// <summary>Receives the shop's prices: a JSON object of product ids and texts.</summary>
    public readonly Signal<string> QuerySkusCallback = new();

    /// <summary>The channel issues receipts that the server checks.</summary>
    public bool IsGooglePay => (CHANELTYPE)GetPayChannelId() is CHANELTYPE.Huawei or CHANELTYPE.GooglePay or CHANELTYPE.SumsangPay
        or CHANELTYPE.HuaweiOversea or CHANELTYPE.VietnamGoogleBattle or CHANELTYPE.CafeBazaar;

    public bool IsIosPay => false;

    /// <summary>Prices have to be loaded from the shop before anything can be bought.</summary>
    public bool NeedQuerySkus => IsGooglePay || IsIosPay;

    public bool NeedVerifyReceipt => IsGooglePay || IsIosPay;

    public int GetPayChannelId() => (int)HostApi.Number(HostCalls.doGetPayChannelId);

    /// <summary>The channel's prices depend on <see cref="unitId"/>.</summary>
    public bool CheckDistinguishCurrency(CHANELTYPE tp) => tp is CHANELTYPE.OppoOverseas or CHANELTYPE.VivoOversea;

    /// <summary>The answer sets <see cref="unitId"/>.</summary>
    public void GetPayUnitId() => HostApi.Do(HostCalls.doGetPayUnitId);

    /// <param name="release">False uses the payment service's test environment.</param>
    public void DoRegistpay(string zoneId, bool release)
    {
        _zoneId = zoneId;
        HostApi.Do(HostCalls.doRegistpay, zoneId, release);
    }

    /// <returns>What the server needs to make an order of this purchase; null when the host has nothing to add.</returns>
    public string? GetPaySignData(string order_time, string amount, string product_id, string product_name,
        string product_cnt, string channel_cfg, string ext)
    {
        var order = Texts(
            ("order_time", order_time), ("amount", amount), ("product_id", product_id), ("product_name", product_name),
            ("product_cnt", product_cnt), ("user_name", SelfPlayerInfo.PlayerInfo.UserName), ("user_id", SelfPlayerInfo.UserId),
            ("channel_uid", HallConnector.Instance.AuthId), ("ext", ext));
        return Try(() => HostApi.Text(HostCalls.doGetPaySignData, order), null);
    }

    /// <param name="callback">Gets the result, once.</param>
    /// <param name="paymentDoneCallback">Gets the receipt, once, from channels that issue one.</param>
    public void Pay(string? goods_token_url, string? app_order_id, string? order_time, string? amount,
        string? product_id, string? product_name, string? product_cnt, string? channel_cfg, string? notify_url, string? pay_info,
        string? ext, bool isBuyItem, Action<PayResult, string>? callback, Action<PayResult, string>? paymentDoneCallback,
        string? offerId, string? pf)
    {
        (_payResultCallback, _paymentDoneCallback) = (callback, paymentDoneCallback);
        HostApi.Do(HostCalls.doPay, Texts(
            ("zone_id", _zoneId), ("goods_token_url", goods_token_url), ("app_order_id", app_order_id),
            ("order_time", order_time), ("amount", amount), ("notify_url", notify_url), ("product_id", product_id),
            ("product_name", product_name), ("product_cnt", product_cnt), ("channel_cfg", channel_cfg),
            ("user_name", SelfPlayerInfo.PlayerInfo.UserName), ("user_id", SelfPlayerInfo.UserId),
            ("channel_uid", HallConnector.Instance.AuthId), ("pay_info", pay_info), ("ext", ext), ("offerId", offerId), ("pf", pf)));
    }

    /// <summary>Called when the server has accepted the receipt, so that the product can be bought again.</summary>
    public void ConsumePurechase(string? order_id, string? token)
    {
        Log.Info($"The purchase {order_id} is done.");
        HostApi.Do(HostCalls.doConsumePurechase, Texts(("token", token), ("order_id", order_id)));
    }

    /// <summary>Asks the host for purchases that were paid but not delivered.</summary>
    public void CheckPaymentState() => HostApi.Do(HostCalls.doCheckPaymentState);

    void onGetPayUnitId(string region) => unitId = region switch
    {
        "ID" => 3,
        "TW" => 4,
        "VN" => 5,
        "TH" => 6,
        "PH" => 7,
        "MY" => 8,
        _ => 2,
    };

    void onQuerySkusDone(string text) => QuerySkusCallback.Invoke(text);

    void onQuerySkusFailed(string text)
    {
        if (text != "")
            UIPopupTips.Show(text);
    }

    void onPaySuccess(string text) => EndPayment(PayResult.Success, text);

    void onPayFailed(string text) => EndPayment(PayResult.Fail, text);

    void onPayCancel(string text) => EndPayment(PayResult.Cancel, text);

    void onPayUnknown(string text) => EndPayment(PayResult.Unknown, text);

    /// <summary>Answer to a purchase on a web page of an activity: starts with the number of the result.</summary>
    void onUlmaraPayCallback(string text)
    {
        if (text == "")
            Log.Error("A web page sent an empty payment result. The purchase stays open until the next one.");
        else
            EndPayment(int.TryParse(text.Split('&')[0], out var code) ? (PayResult)code : (PayResult)UnreadableResult, text);
    }

    void EndPayment(PayResult result, string text) => Take(ref _payResultCallback)?.Invoke(result, text);

    /// <summary>If no purchase is running, this is the receipt of an earlier one, and the server still needs it.</summary>
    void onPaymentSuccess(string receipt)
    {
        if (Take(ref _paymentDoneCallback) is { } callback)
            callback(PayResult.Success, receipt);
        else if (receipt != "")
            ReceiptCame.Invoke(receipt);
    }

    /// <summary>Clears the callback before it is called, because it may start the next purchase.</summary>
    static T? Take<T>(ref T? callback) where T : class
    {
        var taken = callback;
        callback = null;
        return taken;
    }

    /// <summary>Writes a JSON object whose members are all texts, in the given order.</summary>
    internal static string Texts(params (string Name, string? Value)[] members)
    {
        var json = new JsonObject();
        foreach (var (name, value) in members)
            json.Add(name, value ?? "");
        return json.ToJsonString();
    }
}
