using System.Globalization;

namespace Mirevo.Client.Battle;

/// <summary>What is counted about line-ups.</summary>
public partial class FormationRecommendManager
{
    bool _isBrowseReported;

    /// <summary>The player looks at line-ups. Counts once per login.</summary>
    public void ReqLineupBrowse()
    {
        if (_isBrowseReported)
            return;
        _isBrowseReported = true;
        Report(StatisticsEventNames.LineupBrowse, []);
    }

    /// <param name="actId">1 for a line-up that was marked, 2 for one that no longer is.</param>
    /// <param name="lineupCount">How many are marked now.</param>
    public void ReqLineupFavouriteByCollect(string actId, string lineupId, int lineupCount) =>
        Report(StatisticsEventNames.LineupFavourite,
            new() { ["actId"] = actId, ["lineupId"] = lineupId, ["lineupCount"] = Text(lineupCount) });

    static void Report(string name, Dictionary<string, string> what)
    {
        var player = SelfPlayerInfo.PlayerInfo;
        what["apkVersion"] = AppUtil.GetAppVersionFull();
        what["country"] = player.Country;
        what["platform"] = Text((int)player.LastLoginDeviceType);
        what["ts"] = Text(Util.GetSvrUtcTime());
        what["language"] = Localization.CurrentLanguage;
        what["channelId"] = AppUtil.GetBuildChannelId();
        PlatformBridge.Instance.SetEvent(name, what);
    }

    static string Text(long number) => number.ToString(CultureInfo.InvariantCulture);
}
