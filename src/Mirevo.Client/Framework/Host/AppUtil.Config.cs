using System.Text.Json.Nodes;

namespace Mirevo.Client.Framework;

public static partial class AppUtil
{
    static readonly Dictionary<string, string> _baseCfgDic = [];
    static LoginTypes? _loginTypes;

    /// <summary>Channels behind the "more" button of the login screen. Null if the host has none.</summary>
    public static List<int>? _moreChannelIds => Logins.More;

    static LoginTypes Logins => _loginTypes ??= LoginTypes.Parse(GetLoginTypes() ?? "");

    /// <summary>Login channels by the tag of a server.</summary>
    public static Dictionary<string, List<int>> GetLoginTypeDict() => Logins.ByServer;

    /// <summary>The channels of one server. Empty if the tag is unknown.</summary>
    public static List<int> GetLoginChannels(string svrTag) => Logins.ByServer.GetValueOrDefault(svrTag) ?? [];

    /// <summary>The channels for all servers.</summary>
    public static List<int> GetLoginChannels() => Logins.Default;

    /// <summary>First the channels behind the "more" button, then the others.</summary>
    public static List<int> GetAllLoginChannels() => Logins.All;

    /// <summary>A value of the host's basic settings.</summary>
    public static string? GetBaseConfigValueByKey(string key, string? def = "")
    {
        if (_baseCfgDic.Count == 0)
            ReadBaseConfig(GetBaseConfig());
        return _baseCfgDic.GetValueOrDefault(key) ?? def;
    }

    static void ReadBaseConfig(string? json)
    {
        try
        {
            if (!string.IsNullOrEmpty(json) && JsonNode.Parse(json) is { } settings)
                foreach (var (name, value) in settings.AsObject())
                    _baseCfgDic[name] = value?.ToString() ?? "";
        }
        catch (Exception exception) when (exception is System.Text.Json.JsonException or InvalidOperationException or ArgumentException)
        {
            Log.Warning($"The host's basic settings can't be read: {exception.Message}");
        }
    }
}
