namespace Mirevo.Client.Economy;

/// <summary>The activities that are open to the player.</summary>
[AutoCreateSingleton]
public class ActivityManager : Singleton<ActivityManager>
{
    /// <summary>The server has sent new tables of activities.</summary>
    [Pending]
    public Action? ReloadTableData;

    /// <summary>A match or a team was refused.</summary>
    [Pending]
    public static Action<RESULT>? OnMatchResult;

    /// <summary>Activities that every player has, whatever the tables say.</summary>
    readonly List<CActivity> residents = [];

    [Pending]
    public void RspLogin(CSRspBody rsp)
    {
        var network = HallConnector.Instance.Network;
        foreach (var old in residents)
            network.UnregisterMsgCallback(old);
        residents.Clear();
        if (rsp.Login is not { } login)
            return;
        residents.AddRange(new CActivity[] { new CLoginBindHXPlayer(), new CSetName() }.Where(activity => activity.InitConfig()));
        foreach (var activity in residents)
        {
            activity.Login(login);
            network.RegisterMsgCallback(activity);
        }
    }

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

    /// <summary>The player has another name.</summary>
    public Action? SetNameNtfDlg;

    /// <summary>A search for players of the publisher's platform has ended; true when it went well.</summary>
    public Action<bool>? GetHxPlayerDlg;

    /// <summary>The account goes on with the player who was chosen.</summary>
    public Action? ChooseHXPlayerDlg;

    /// <summary>The search for a match has begun or ended: when, and the seconds that it will take or 0.</summary>
    [Pending]
    public Action<float, int>? MatchActionState;

    /// <summary>Whether any activity wants attention.</summary>
    [Pending]
    public bool GetActivityRedPoint => false;

    /// <param name="atType">0 for all.</param>
    [Pending]
    public List<CActivity> GetAllFromAT(int atType) => [];

    /// <summary>The first of a type that is shown. Windows ask for it again and again.</summary>
    [Pending]
    public CActivity? GetFromAT(int atType)
    {
        foreach (var activity in residents)
            if (activity.ATType == atType && activity.IsShow)
                return activity;
        return null;
    }

    /// <summary>The first of a type, shown or not.</summary>
    [Pending]
    public CActivity? GetFromATLoginBindHXPlayer(int atType) => residents.Find(activity => activity.ATType == atType);

    /// <summary>Those of a page of the activity window.</summary>
    [Pending]
    public List<CActivity> GetPageActivity(int page) => [];

    [Pending]
    public bool ChecRedPointShowByPageType(int page) => false;

    [Pending]
    public bool CheckActByTypeByShow(int atType) => GetFromAT(atType) != null;

    [Pending]
    public bool CheckActivityRedPointShowByATType(int atType) => false;

    public void UpdateSignInNtfDlg() => SignInNtfDlg?.Invoke();

    public void UpdateSetNameNtfDlg() => SetNameNtfDlg?.Invoke();

    public void UpdateGetHxPlayer(bool success) => GetHxPlayerDlg?.Invoke(success);

    public void UpdateChooseHXPlayer() => ChooseHXPlayerDlg?.Invoke();
}
