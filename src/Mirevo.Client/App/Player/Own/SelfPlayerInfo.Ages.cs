namespace Mirevo.Client.App;

/// <summary>Age limits of the edition.</summary>
public partial class SelfPlayerInfo
{
    /// <summary>The first midnight of its month on the device's clock, in seconds since 1970; 0 if unknown.</summary>
    static long _utcBirthday;

    /// <summary>The form about the player has been filled in.</summary>
    public static bool TagInfoReported { get; set; }

    /// <summary>In years; 0 for an unknown birthday.</summary>
    public static uint CurAge => _utcBirthday == 0 ? 0 : (uint)Math.Max(0, AgeOf(Birthday));

    /// <summary>The minimum age for playing the game.</summary>
    public static uint LeastAgeLimit =>
        _functionSwitch?.PlayLimits.Where(band => band.Count == 0).Min(band => (uint?)band.Age) is { } barred ? barred + 1 : 0;

    /// <summary>In the right month, also if the player has moved to where that midnight was the evening before.</summary>
    static DateTime Birthday => Util.FromUtc(Util.GetSvrUtcDateTime(_utcBirthday)).AddDays(1);

    public static bool CheckAgeOk() => _utcBirthday != 0 && CheckAgeOk(Birthday);

    public static bool CheckAgeOk(DateTime birthday) => _functionSwitch == null || AgeOf(birthday) >= LeastAgeLimit;

    public static bool CheckShowUserInfo() => CheckFuncState(eFunctionSwitchType.Info) && !TagInfoReported;

    /// <summary>Whether the player has used up today's matches.</summary>
    public static bool CheckGameRoundLimit(bool bShowTips)
    {
        if (!CheckFuncState(eFunctionSwitchType.GameRoundLimit) || _utcBirthday == 0)
            return false;
        if (DailyBattleCnt < PlayAge.MatchesAt((int)CurAge, _functionSwitch!.PlayLimits))
            return false;
        if (bShowTips)
            UIPopupDialog.Open1(Localization.GetText("Common_Prompt"),
                Localization.GetText("UserInfo_14", DailyBattleCnt, PlayerInfo.ServerRefreshLocalTime),
                Localization.GetText("Common_Ok"), null);
        return true;
    }

    public static void ReqReportBirthday(long utcBirthday)
    {
        if (utcBirthday == 0)
            utcBirthday = 1; // the first second of 1970 would count as unknown
        Hall.Ask(new CSReqReportPlayerBirth { Birthday = utcBirthday }, quiet: true);
        _utcBirthday = utcBirthday;
    }

    public static void ReqReportUserInfo()
    {
        Hall.Ask(new CSReqReportInfoInput(), quiet: true);
        TagInfoReported = true;
    }

    static int AgeOf(DateTime birthday) => PlayAge.Of(birthday, Util.GetSvrDateTime());
}
