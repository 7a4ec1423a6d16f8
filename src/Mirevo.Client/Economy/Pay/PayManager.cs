namespace Mirevo.Client.Economy;

/// <summary>
/// The one road on which something is bought for real money, one purchase at a time.
/// What is paid is delivered by the server, even if the player no longer waits for it.
/// </summary>
public partial class PayManager : Singleton<PayManager>, IPlayerData
{
    const float ScreenLockTime = 20, PressPause = 5000;

    /// <summary>A purchase was delivered.</summary>
    public readonly Signal OnPaySuccess = new();

    /// <summary>Products whose receipts the server has refused. They can't be bought again before the next login.</summary>
    public readonly HashSet<string> UnfinishPays = [];

    /// <summary>Prices as the shop writes them, by product.</summary>
    IDictionary<string, string>? _skusInfos;
    Routine? _paying, _watching;

    public static bool PayOpened => GlobalConfig.Instance.GetChannelConfig()?.PayOpen ?? false;

    /// <summary>Whether this edition sells donuts.</summary>
    public static bool OpenDonuts => GlobalConfig.Instance.GetChannelConfig()?.OpenDonuts ?? false;

    public static string ZoneId { get; private set; } = "";

    public PaymentInfo? PayInfo { get; private set; }

    static PlatformBridge Platform => PlatformBridge.Instance;

    /// <summary>Buys something for real money.</summary>
    public static void StartPay(ChargeData chargeData) => Instance.Start(chargeData);

    /// <summary>The same for a button, which can be pressed twice.</summary>
    public static void StartPayOnce(ChargeData chargeData)
    {
        if (Util.OperateCD.IsOperate("Pay", PressPause))
            StartPay(chargeData);
    }

    /// <summary>Forgets the current purchase.</summary>
    public static void ClearPayInfo()
    {
        if (HasInstance)
            Instance.End();
    }

    /// <summary>Sends a receipt from the shop to the server.</summary>
    public static void ReqReportPayResponse(string paramStr) => Instance.Report(paramStr);

    /// <summary>Sets up the publishing platform's payment service.</summary>
    public static void RegisterPay(string zoneId, bool release)
    {
        ZoneId = zoneId;
        Platform.DoRegistpay(zoneId, release);
    }

    public override void Initialize()
    {
        Hear(HallConnector.Instance.Network);
        When(HallConnector.Instance.LoginDlg, OnLogin);
        When(HallConnector.Instance.ConnectionStateChangeCallback, OnHallConnectionChange);
        When(Platform.QuerySkusCallback, OnQuerySkusDone);
        When(Platform.ReceiptCame, Report);
        When(Platform.PaymentBroken, ClearPayInfo);
    }

    public override void Uninitialize()
    {
        Scheduler.Instance.StopRoutine(ref _checking);
        End();
    }

    /// <summary>Shops repeat what was never delivered, but only to the player who paid.</summary>
    void IPlayerData.Logout()
    {
        End();
        _receipt = "";
        _paymentStateCheckItvl = PaymentStateInitCheckItvl;
        Scheduler.Instance.StopRoutine(ref _checking);
        _delivered.Clear();
        UnfinishPays.Clear();
    }

    /// <summary>Empty if the shop hasn't told a price.</summary>
    public string GetCurrencyStrByCandies(string productId) =>
        _skusInfos != null && _skusInfos.TryGetValue(productId, out var price) && price != "" ? PriceText.Tidy(price) : "";

    void Start(ChargeData row)
    {
        if (UnfinishPays.Contains(row.ChannelInfo) && !OrskParam.IsOrskChannel)
            UIPopupTips.ShowLocalized("Pay_NeedRelogin");
        else if (PayInfo != null)
            UIPopupTips.ShowLocalized("Pay_WaittingResult");
        else
        {
            UIScreenLock.Add(LockKey, ScreenLockTime, true);
            _paymentStateCheckItvl = PaymentStateInitCheckItvl;
            PayInfo = new PaymentInfo { Row = row };
            Scheduler.Instance.StartRoutine(Pay(PayInfo), ref _paying);
            Scheduler.Instance.StartRoutine(Watch(PayInfo), ref _watching);
        }
    }

    void End(string reason = "")
    {
        if (reason != "")
            UIPopupTips.ShowLocalized(reason);
        if (PayInfo != null)
            UIScreenLock.Remove(LockKey);
        PayInfo = null;
        Scheduler.Instance.StopRoutine(ref _paying);
        Scheduler.Instance.StopRoutine(ref _watching);
    }

    void OnQuerySkusDone(string text) => _skusInfos = PlatformBridge.ParaseAuthParam(text);
}
