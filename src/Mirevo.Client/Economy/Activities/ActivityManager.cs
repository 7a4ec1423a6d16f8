namespace Mirevo.Client.Economy;

/// <summary>The activities that are open to the player.</summary>
[AutoCreateSingleton]
public class ActivityManager : Singleton<ActivityManager>
{
    /// <summary>The server has sent new tables of activities.</summary>
    [Pending]
    public Action? ReloadTableData;

    [Pending]
    public void RspLogin(CSRspBody rsp) { }

    /// <summary>Other countries have other activities.</summary>
    [Pending]
    public void RspLogin(CSRspUserCountrySet rsp) { }

    [Pending]
    public void Logout() { }
}
