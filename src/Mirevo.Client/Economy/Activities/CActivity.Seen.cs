namespace Mirevo.Client.Economy;

/// <summary>Whether the player has looked at it.</summary>
public abstract partial class CActivity
{
    /// <summary>How often a red point reminds of a page that nobody has opened.</summary>
    protected enum Reminder { Never, Once, Daily }

    protected virtual Reminder Reminds => Reminder.Never;

    /// <summary>Whether its page should be looked at.</summary>
    public bool IsUnseen => Reminds switch
    {
        Reminder.Once => AccountProfile.GetProfileInt(SeenMark, 0) < 1,
        Reminder.Daily => AccountProfile.GetProfileInt(SeenMark, 0) != Today,
        _ => false,
    };

    string SeenMark => $"Activity_Show_All_UI_{GroupId}";

    /// <summary>Such as 20260102.</summary>
    static int Today => Util.GetSvrDateTime() is var now ? now.Year * 10_000 + now.Month * 100 + now.Day : 0;

    /// <summary>The player has opened its page.</summary>
    public void See()
    {
        if (!IsUnseen)
            return;
        AccountProfile.SetProfileInt(SeenMark, Today);
        ActivityManager.Instance.UpdateDataChgDlg();
    }
}
