/*
 * Line-up events go out through Report, which gathers the account, device and language values anew
 * for each event and adds the caller's own pairs. Once _hasBrowsed is set, further looks send
 * nothing, while each call about a mark sends an event.
 */
namespace Mirevo.Client.Battle;

/// <summary>What the statistics hear of line-ups.</summary>
public partial class FormationRecommendManager
{
    /// <summary>The player has looked at some since the login.</summary>
    bool _hasBrowsed;

    internal void ReqLineupBrowse()
    {
        if (!_hasBrowsed)
            Report(StatisticsEventNames.LineupBrowse);
        _hasBrowsed = true;
    }

    /// <summary>
    /// The count is read during this call, so the mark has to be added or removed beforehand to be
    /// included.
    /// </summary>
    void ReqLineupFavouriteByCollect(bool isSet, string lineupId) => Report(StatisticsEventNames.LineupFavourite,
        ("actId", isSet ? "1" : "2"), ("lineupId", lineupId), ("lineupCount", $"{ListRecommendCollect.Count}"));

    static void Report(string name, params ReadOnlySpan<(string Name, string Value)> more)
    {
        var player = SelfPlayerInfo.PlayerInfo;
        var values = new Dictionary<string, string>
        {
            ["accountId"] = SelfPlayerInfo.UserId,
            ["apkVersion"] = AppUtil.GetAppVersionFull(),
            ["country"] = player.Country,
            ["platform"] = $"{(int)player.LastLoginDeviceType}",
            ["ts"] = $"{Util.GetSvrUtcTime()}",
            ["language"] = Localization.CurrentLanguage,
            ["channelId"] = AppUtil.GetBuildChannelId(),
        };
        // Written last, so a pair named like a common value, such as "country", replaces it.
        foreach (var (key, value) in more)
            values[key] = value;
        PlatformBridge.Instance.SetEvent(name, values);
    }
}
