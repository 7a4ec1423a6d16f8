namespace Mirevo.Client.App;

public static partial class FunctionSkip
{
    /// <summary>Events already reported. Each is reported once per program run.</summary>
    internal static readonly HashSet<string> ListSkipName = [];

    /// <summary>Records that a window with available items was shown.</summary>
    public static void SetGoodDataOutPutEvent(string SkipMainName, uint attachType) =>
        Count(SkipMainName, attachType, $"{SkipMainName}{attachType}", ("step", "1"), ("itemId", ""));

    internal static void Count(string window, uint page, string key, params ReadOnlySpan<(string Name, string Value)> more)
    {
        if (string.IsNullOrEmpty(window) || !ListSkipName.Add(key))
            return;
        var country = SelfPlayerInfo.PlayerInfo.Country;
        var values = new OrderedDictionary<string, string>
        {
            ["channelId"] = AppUtil.GetBuildChannelId(),
            ["platform"] = "1",
            ["country"] = country == "" ? PlatformBridge.Instance.GetCountryCode() : country,
            ["sceneType"] = window,
            ["subSceneType"] = $"{page}",
        };
        foreach (var (name, value) in more)
            values[name] = value;
        PlatformBridge.Instance.SetEvent(StatisticsEventNames.AccessTag, values);
        DebugLogger.LogError($"AccessTag:{{{string.Concat(values.Select(pair => $"{pair.Key}:{pair.Value},"))}}}");
    }
}
