namespace Mirevo.Client.Economy;

public static class PayManager
{
    public static bool PayOpened => GlobalConfig.Instance.GetChannelConfig()?.PayOpen ?? false;

    [Pending]
    public static string ZoneId => "";

    /// <summary>Forgets the purchase under way.</summary>
    [Pending]
    public static void ClearPayInfo() { }

    /// <summary>Shows the server a receipt of the shop.</summary>
    [Pending]
    public static void ReqReportPayResponse(string paramStr) { }

    /// <summary>Opens the payment service of the publishing platform.</summary>
    [Pending]
    public static void RegisterPay(string zoneId, bool release) { }

    /// <summary>The edition has the currency that is bought.</summary>
    public static bool OpenDonuts => GlobalConfig.Instance.GetChannelConfig()?.OpenDonuts ?? false;
}
