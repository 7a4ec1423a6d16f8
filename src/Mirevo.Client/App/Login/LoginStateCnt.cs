namespace Mirevo.Client.App;

/// <summary>Counts failures: too many of them in a short time close the way for a while. Times are seconds of real time.</summary>
public class LoginStateCnt(eSDKLoginResult state)
{
    public int Cnt;
    public int MaxCnt = 3;

    /// <summary>Of the first failure that counts; 0 for none.</summary>
    public double FirstTime;

    /// <summary>How long failures count together.</summary>
    public double CheckCD = 90;

    /// <summary>0 while the way is open.</summary>
    public double LimitEndTime;
    public double LimitCD = 60;

    public eSDKLoginResult State => state;

    /// <summary>Whole seconds that the way stays closed.</summary>
    public int LimitRemainTime => LimitEndTime > 0 ? (int)(LimitEndTime - Time.Real) : 0;

    public void Add()
    {
        if (LimitEndTime > 0 && LimitRemainTime < 1)
            (FirstTime, LimitEndTime) = (0, 0);
        if (FirstTime == 0 || Time.Real - FirstTime >= CheckCD)
        {
            (Cnt, FirstTime, LimitEndTime) = (1, Time.Real, 0);
            return;
        }
        LimitEndTime = ++Cnt >= MaxCnt ? Time.Real + LimitCD : 0;
    }

    public void Clear() => (Cnt, FirstTime, LimitEndTime) = (0, 0, 0);
}
