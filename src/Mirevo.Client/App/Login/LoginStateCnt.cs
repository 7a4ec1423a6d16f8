namespace Mirevo.Client.App;

/// <summary>Blocks further attempts for a while after too many failures in a short time. Times are seconds of real time.</summary>
public class LoginStateCnt(eSDKLoginResult state)
{
    public int Cnt;
    public int MaxCnt = 3;

    /// <summary>Time of the first counted failure; 0 for none.</summary>
    public double FirstTime;

    /// <summary>Failures within this time are counted together.</summary>
    public double CheckCD = 90;

    /// <summary>0 while not blocked.</summary>
    public double LimitEndTime;
    public double LimitCD = 60;

    public eSDKLoginResult State => state;

    /// <summary>Whole seconds until attempts are allowed again.</summary>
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
