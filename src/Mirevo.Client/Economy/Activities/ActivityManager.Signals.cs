namespace Mirevo.Client.Economy;

/// <summary>What activities tell windows.</summary>
public partial class ActivityManager
{
    /// <summary>Anything about any activity. Many follow each other: show them once a frame, with Follow.</summary>
    public readonly Signal DataChgDlg = new();

    /// <summary>Raised when the server has sent other rows.</summary>
    public readonly Signal ReloadTableData = new();

    /// <summary>Raised when a request for a match or team was refused.</summary>
    public static readonly Signal<RESULT> OnMatchResult = new();

    /// <summary>Raised when the daily sign-in may have changed.</summary>
    public readonly Signal SignInNtfDlg = new();

    /// <summary>Raised when the player has other penalties.</summary>
    public readonly Signal PunishmentChangeDlg = new();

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

    public void UpdateDataChgDlg() => DataChgDlg.Invoke();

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
