namespace Mirevo.Client.Economy;

/// <summary>The activities that are open to the player.</summary>
[AutoCreateSingleton]
public class ActivityManager : Singleton<ActivityManager>
{
    [Pending]
    public void RspLogin(CSRspBody rsp) { }
}
