namespace Mirevo.Client.Economy;

public static class PayManager
{
    public static bool PayOpened => GlobalConfig.Instance.GetChannelConfig()?.PayOpen ?? false;

    /// <summary>Opens the payment service of the publishing platform.</summary>
    [Pending]
    public static void RegisterPay(string zoneId, bool release) { }
}
