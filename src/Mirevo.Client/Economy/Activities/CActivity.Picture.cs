namespace Mirevo.Client.Economy;

/// <summary>The picture that greets the player.</summary>
public abstract partial class CActivity
{
    string WeekMark => $"{GroupId}_Activity_Tody_Login_WEEK_Pic";

    /// <summary>Lets the picture wait for its turn, if it is time for it again.</summary>
    public virtual void ShowActivityLoginPic()
    {
        if (Ref is not { PicOpen: true } row)
            return;
        var isDue = row.PicInterval switch
        {
            1 => true,
            2 => IsNewDay($"{row.Id}_Activity_Tody_Login_Pic"),
            3 => IsDue(WeekMark, Util.DAY_MILLION_WEEK),
            4 => IsDue($"{row.Id}_Activity_Tody_Login_MONTH_Pic", Util.DAY_MILLION_MONTH),
            5 => IsDue($"{row.Id}_Activity_Login_First_Pic", long.MaxValue),
            _ => false,
        };
        if (isDue && !ActivityManager.Instance.LoginPicOpenATs.Contains(this))
            ActivityManager.Instance.LoginPicOpenATs.Add(this);
    }

    /// <param name="mark">Keeps when it was shown.</param>
    /// <param name="pause">Seconds until it is shown again.</param>
    static bool IsDue(string mark, long pause)
    {
        var (last, now) = (AccountProfile.GetProfileLong(mark, 0), Util.GetSvrUtcTime());
        if (last > 0 && now - last < pause)
            return false;
        Keep(mark, now);
        return true;
    }

    static bool IsNewDay(string mark)
    {
        if (AccountProfile.GetProfileLong(mark, 0) == Today)
            return false;
        Keep(mark, Today);
        return true;
    }

    void ForgetWeeklyPicture()
    {
        if (Ref is { PicOpen: true })
            Keep(WeekMark, 0);
    }

    static void Keep(string mark, long value) => AccountProfile.SetProfileLong(mark, value);
}
