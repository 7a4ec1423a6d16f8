namespace Mirevo.Client.Economy;

/// <summary>The activities that are open to the player.</summary>
[AutoCreateSingleton]
public class ActivityManager : Singleton<ActivityManager>, IPlayerData
{
    [Order(3)]
    void IPlayerData.Login(CSRspLogin reply) => RspLogin(new CSRspBody { Login = reply });

    [Order(1)]
    void IPlayerData.Logout()
    {
        UIHallLuckyBag.IsNeedPromoteLuckyBag = false;
        Logout();
    }

    /// <summary>Raised when the server has sent new activity tables.</summary>
    [Pending]
    public readonly Signal ReloadTableData = new();

    /// <summary>Raised when a request for a match or team was refused.</summary>
    public static readonly Signal<RESULT> OnMatchResult = new();

    /// <summary>Activities that every player has, whatever the tables say.</summary>
    readonly List<CActivity> _residents = [];

    public void RspLogin(CSRspBody rsp)
    {
        var network = HallConnector.Instance.Network;
        foreach (var old in _residents)
        {
            network.UnregisterMsgCallback(old);
            old.Dispose();
        }
        _residents.Clear();
        if (rsp.Login is not { } login)
            return;
        _residents.AddRange(new CActivity[] { new CLoginBindHXPlayer(), new CSetName(), new CMatch() }.Where(activity => activity.InitConfig()));
        foreach (var activity in _residents)
        {
            activity.Login(login);
            network.RegisterMsgCallback(activity);
        }
    }

    /// <summary>Updates the activities after a change of country.</summary>
    [Pending]
    public void RspLogin(CSRspUserCountrySet rsp) { }

    [Pending]
    public void Logout() { }

    [Pending]
    public readonly Signal DataChgDlg = new();

    /// <summary>Raised when the daily sign-in may have changed.</summary>
    public readonly Signal SignInNtfDlg = new();

    /// <summary>Raised when the player's name has changed.</summary>
    public readonly Signal SetNameNtfDlg = new();

    /// <summary>Raised after a search for players on the publisher's platform; true if successful.</summary>
    public readonly Signal<bool> GetHxPlayerDlg = new();

    /// <summary>Raised when the account has switched to the chosen player.</summary>
    public readonly Signal ChooseHXPlayerDlg = new();

    /// <summary>Raised when matchmaking starts or ends, with the time and the expected duration in seconds, or 0.</summary>
    public readonly Signal<float, int> MatchActionState = new();

    /// <summary>Raised when the player has agreed to a match.</summary>
    public readonly Signal MatchAction = new();

    /// <summary>Raised when anybody has agreed to the match that was found.</summary>
    public readonly Signal ConfirmAction = new();

    /// <summary>Raised when a match begins.</summary>
    public readonly Signal MatchSuccess = new();

    /// <summary>Raised with the answer to the request for a match; true if the search begins.</summary>
    public readonly Signal<bool> OnMatchCallback = new();

    /// <summary>Whether any activity has something new.</summary>
    [Pending]
    public bool GetActivityRedPoint => false;

    /// <param name="atType">0 for all.</param>
    [Pending]
    public List<CActivity> GetAllFromAT(int atType) => [];

    /// <summary>The first visible activity of a type. Windows call this often.</summary>
    public CActivity? GetFromAT(int atType)
    {
        foreach (var activity in _residents)
            if (activity.ATType == atType && activity.IsShow)
                return activity;
        return null;
    }

    /// <summary>The first activity of a type, even if it isn't visible.</summary>
    public CActivity? GetFromATLoginBindHXPlayer(int atType) => _residents.Find(activity => activity.ATType == atType);

    /// <summary>Activities on a page of the activity window.</summary>
    [Pending]
    public List<CActivity> GetPageActivity(int page) => [];

    [Pending]
    public bool ChecRedPointShowByPageType(int page) => false;

    public bool CheckActByTypeByShow(int atType) => GetFromAT(atType) != null;

    [Pending]
    public bool CheckActivityRedPointShowByATType(int atType) => false;

    public void UpdateMatchAction(float start, int expected) => MatchActionState.Invoke(start, expected);

    public void UpdateMatchAction() => MatchAction.Invoke();

    public void UpdateConfirmAction() => ConfirmAction.Invoke();

    public void UpdateMatchSuccess() => MatchSuccess.Invoke();

    public void OnMatchRetNtf(bool success) => OnMatchCallback.Invoke(success);

    public void UpdateMatchResult(RESULT result) => OnMatchResult.Invoke(result);

    public void UpdateSignInNtfDlg() => SignInNtfDlg.Invoke();

    public void UpdateSetNameNtfDlg() => SetNameNtfDlg.Invoke();

    public void UpdateGetHxPlayer(bool success) => GetHxPlayerDlg.Invoke(success);

    public void UpdateChooseHXPlayer() => ChooseHXPlayerDlg.Invoke();
}
