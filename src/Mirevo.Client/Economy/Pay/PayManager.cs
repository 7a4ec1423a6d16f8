namespace Mirevo.Client.Economy;

public static class PayManager
{
    public static bool PayOpened => GlobalConfig.Instance.GetChannelConfig()?.PayOpen ?? false;

    [Pending]
    public static string ZoneId => "";

    /// <summary>Buys something for real money.</summary>
    [Pending]
    public static void StartPay(ChargeData chargeData) => PendingWindow.Tell();

    /// <summary>Forgets the current purchase.</summary>
    [Pending]
    public static void ClearPayInfo() { }

    /// <summary>Sends a receipt from the shop to the server.</summary>
    [Pending]
    public static void ReqReportPayResponse(string paramStr) { }

    /// <summary>Sets up the publishing platform's payment service.</summary>
    [Pending]
    public static void RegisterPay(string zoneId, bool release) { }

    /// <summary>Whether this edition sells donuts.</summary>
    public static bool OpenDonuts => GlobalConfig.Instance.GetChannelConfig()?.OpenDonuts ?? false;
}
