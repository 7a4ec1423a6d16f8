namespace Mirevo.Client.Economy;

/// <summary>The activities that are open to the player.</summary>
[AutoCreateSingleton]
public class ActivityManager : Singleton<ActivityManager>
{
    [Pending]
    public void RspLogin(CSRspBody rsp) { }

    /// <summary>Other countries have other activities.</summary>
    [Pending]
    public void RspLogin(CSRspUserCountrySet rsp) { }

    [Pending]
    public void Logout() { }
}
