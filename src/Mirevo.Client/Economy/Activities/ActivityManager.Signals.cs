namespace Mirevo.Client.Economy;

/// <summary>What activities tell windows.</summary>
public partial class ActivityManager
{
    /// <summary>Anything about any activity. Many follow each other: show them once a frame, with Follow.</summary>
    public readonly Signal DataChgDlg = new();

    /// <summary>Raised when the server has sent other rows.</summary>
    public Signal ReloadTableData => UIAttach.TablesChanged;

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

    public void UpdateDataChgDlg() => DataChgDlg.Invoke();

    public void UpdateSignInNtfDlg() => SignInNtfDlg.Invoke();

    public void UpdateSetNameNtfDlg() => SetNameNtfDlg.Invoke();

    public void UpdateGetHxPlayer(bool success) => GetHxPlayerDlg.Invoke(success);

    public void UpdateChooseHXPlayer() => ChooseHXPlayerDlg.Invoke();
}
