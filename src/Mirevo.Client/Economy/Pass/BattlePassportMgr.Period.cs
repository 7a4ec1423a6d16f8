using System.Globalization;

namespace Mirevo.Client.Economy;

/// <summary>The running pass, and texts about it.</summary>
public partial class BattlePassportMgr
{
    /// <summary>Of bonuses, in which a whole has so many parts.</summary>
    const float Whole = 10_000;

    /// <summary>Number of the running pass; 0 for none.</summary>
    public uint Period { get; private set; }

    /// <summary>From 1.</summary>
    public uint CurWeek { get; private set; }

    /// <summary>Stars earned this week, and the most that matches give.</summary>
    public int WeekStar { get; private set; }

    public uint WeekSraeLimir => CfgDataMgr.Instance.CommonCfgInfo is { } rules && CurWeek > 0
        ? rules.BattleStarWeekBaseLimit + rules.BattleStarWeekReviseLimit * (CurWeek - 1) : 0;

    /// <summary>Share of stars that a paid pass adds.</summary>
    public float Coefficient => _types.Bonus / Whole;

    public bool IsCoefficient => _types.Bonus > 0;

    /// <summary>Whether a paid pass can be had: a pass is running, and the game sells it.</summary>
    public bool IsValid => Period != 0 && GlobalConfig.Instance.BattlePassport.SellsPass;

    /// <summary>Donuts among the awards are given as candy.</summary>
    public static bool IsCovertDiamond => SelfPlayerInfo.DiamondCovertMoney;

    public static int PassportCoin => BagDataMgr.Instance.GetGoodsDatas(ITEMTYPE.PassportCoin, false).FirstOrDefault()?.Count ?? 0;

    /// <summary>Whether a new pass waits to be introduced. The answer is yes only once.</summary>
    public bool IsFirst
    {
        get
        {
            var isFirst = _isFirst;
            _isFirst = false;
            return isFirst;
        }
    }

    public DateTime EndLocalTime => Util.GetSvrDateTime(_endTime);

    /// <summary>First and last day.</summary>
    public string PassportTimeStr => Util.DateText(Util.GetSvrDateTime(_beginTime), EndLocalTime);

    /// <summary>The same without years.</summary>
    public string PassportTimeMMDDStr => $"{DayText(Util.GetSvrDateTime(_beginTime))}-{DayText(EndLocalTime)}";

    public TimeSpan TimeLeft => TimeSpan.FromSeconds(_endTime - Util.GetSvrUtcTime());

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
            ["season"] = $"{Period}", ["type"] = string.Join(',', _types.Owned), ["pathPhase"] = $"{(int)view}",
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
