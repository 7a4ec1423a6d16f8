namespace Mirevo.Client.Social;

/// <summary>The player's mail.</summary>
[AutoCreateSingleton]
public class EmailDataMgr : Singleton<EmailDataMgr>, IPlayerData
{
    [Order(-5)]
    void IPlayerData.Logout() => Clear();

    // Raised with the id of a mail that arrived, whose awards were collected, or that was read elsewhere. 0 if all awards were collected.
    [Pending]
    public Action<ulong>? DataAddEmailChangeDlg, DataGetEmailChangeDlg, DataRedEmailChangeDlg;
    [Pending]
    public Action? DataGetAllEamilChangeDlg;

    [Pending]
    public void Clear() { }

    /// <summary>Number of mails with something new.</summary>
    [Pending]
    public int GetSystemRedCount() => 0;
}
