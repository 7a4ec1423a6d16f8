namespace Mirevo.Client.Social;

/// <summary>The player's mail.</summary>
[AutoCreateSingleton]
public class EmailDataMgr : Singleton<EmailDataMgr>
{
    // With the id of the letter: it came, its awards were taken, it was read elsewhere. Without: all awards were taken.
    [Pending]
    public Action<ulong>? DataAddEmailChangeDlg, DataGetEmailChangeDlg, DataRedEmailChangeDlg;
    [Pending]
    public Action? DataGetAllEamilChangeDlg;

    [Pending]
    public void Clear() { }

    /// <summary>Letters that want attention.</summary>
    [Pending]
    public int GetSystemRedCount() => 0;
}
