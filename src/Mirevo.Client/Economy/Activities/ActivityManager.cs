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

    [Pending]
    public Action? DataChgDlg;

    /// <summary>The state of the daily sign-in may have changed.</summary>
    [Pending]
    public Action? SignInNtfDlg;
    [Pending]
    public Action? SetNameNtfDlg;

    /// <summary>The search for a match has begun or ended: when, and the seconds that it will take or 0.</summary>
    [Pending]
    public Action<float, int>? MatchActionState;

    /// <summary>Whether any activity wants attention.</summary>
    [Pending]
    public bool GetActivityRedPoint => false;

    /// <param name="atType">0 for all.</param>
    [Pending]
    public List<CActivity> GetAllFromAT(int atType) => [];

    /// <summary>The first of a type.</summary>
    [Pending]
    public CActivity? GetFromAT(int atType) => null;

    /// <summary>Those of a page of the activity window.</summary>
    [Pending]
    public List<CActivity> GetPageActivity(int page) => [];

    [Pending]
    public bool ChecRedPointShowByPageType(int page) => false;

    [Pending]
    public bool CheckActByTypeByShow(int atType) => false;

    [Pending]
    public bool CheckActivityRedPointShowByATType(int atType) => false;

    public void UpdateSignInNtfDlg() => SignInNtfDlg?.Invoke();
}
