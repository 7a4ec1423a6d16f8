namespace Mirevo.Client.Economy;

public static class PayManager
{
    public static bool PayOpened => GlobalConfig.Instance.GetChannelConfig()?.PayOpen ?? false;
}
