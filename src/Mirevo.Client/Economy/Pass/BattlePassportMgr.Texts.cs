using System.Globalization;

namespace Mirevo.Client.Economy;

/// <summary>Texts about the pass, and what is counted of it.</summary>
public partial class BattlePassportMgr
{
    public DateTime EndLocalTime => Util.GetSvrDateTime(_endTime);

    /// <summary>First and last day.</summary>
    public string PassportTimeStr => Util.DateText(Util.GetSvrDateTime(_beginTime), EndLocalTime);

    /// <summary>The same without years.</summary>
    public string PassportTimeMMDDStr => $"{DayText(Util.GetSvrDateTime(_beginTime))}-{DayText(EndLocalTime)}";

    public TimeSpan TimeLeft => EndLocalTime - Util.GetSvrDateTime();

    /// <param name="isBuyView">To the second, but only if the pass ends soon.</param>
    public string PassportTimeRemainingStr(bool isBuyView) => !isBuyView ? Util.GetTimeRemain2(TimeLeft)
        : TimeLeft is var left && left > TimeSpan.Zero && left.Days <= (CfgDataMgr.Instance.CommonCfgInfo?.PassBuyingTips ?? 0)
            ? Localization.GetText("HallStore_15", left.Days, left.Hours, left.Minutes, left.Seconds) : "";

    public string PeriodName => Localization.GetCfgText(CfgDataMgr.Instance.GetPassportPeriodData(Period)?.Name.FirstOrDefault());

    /// <summary>The template of a window. A period can have its own.</summary>
    public static string GetResKey(string window) =>
        $"UI/Templates/Hall/BattlePassport{Instance.Period}/{window}" is var own && EngineResLoader.IsPackaged(own)
            ? own : $"UI/Templates/Hall/BattlePassport/{window}";

    /// <summary>Reports a view of a window.</summary>
    /// <param name="source">Where the player came from.</param>
    public void SendPassportQuorrEvent(PassportEventViewType view, PassportEventViewType source) =>
        PlatformBridge.Instance.SetEvent(StatisticsEventNames.PassportPath, new Dictionary<string, string>
        {
            ["season"] = $"{Period}", ["type"] = string.Join(',', _buyPassportTypes), ["pathPhase"] = $"{(int)view}",
            ["lastPathPhase"] = $"{(int)source}",
        });

    /// <summary>Reports which of two offered passes the player has taken.</summary>
    public static void SendPassportBuyUpgradeEvent(uint toTypeId, uint curTypeId, bool isUpgrade) =>
        PlatformBridge.Instance.SetEvent(StatisticsEventNames.BuyPassportUpgrade, new Dictionary<string, string>
        {
            ["initialType"] = LogIdOf(curTypeId), ["upgradeType"] = LogIdOf(toTypeId), ["isUpgrade"] = isUpgrade ? "1" : "0",
        });

    static string DayText(DateTime day) => day.ToString("MM.dd", CultureInfo.InvariantCulture);

    static string LogIdOf(uint typeId) => $"{CfgDataMgr.Instance.GetPassportTypeDataByTypeId(typeId)?.LogId}";
}
