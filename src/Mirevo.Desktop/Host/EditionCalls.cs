using System.Text.Json;

namespace Mirevo.Desktop;

/// <summary>Calls about the edition.</summary>
static class EditionCalls
{
    public static void Register(DesktopHost host, Edition edition, HostFolders folders, GameServer server)
    {
        host.On(HostCalls.GetBuildChannelId, () => edition.ChannelId);
        host.On(HostCalls.doGetDownloadChannelId, () => edition.ChannelId);
        host.On(HostCalls.GetDownloadChannelId, () => edition.ChannelId);
        host.On(HostCalls.getBaseConfig, () => JsonSerializer.Serialize(BaseConfig(edition, folders, server)));
        host.On(HostCalls.getLoginTypes, () => edition.LoginTypes);
        host.On(HostCalls.getSupportLanguages, () => edition.Languages);
        host.On(HostCalls.getRegionsFileName, () => server.Address); // the client uses this address instead of a server list
        host.On(HostCalls.GetCdnUrls, NoDownloads);
        host.On(HostCalls.getSplashList, () => edition.Splash);
        host.On(HostCalls.getHalvexParam, () => edition.PlatformParam);
        foreach (var name in (string[])[HostCalls.getStatisticsAppId, HostCalls.getCustomerGameId, HostCalls.getCrShareConfig,
            HostCalls.getParloShareConfig, HostCalls.getSinaShareConfig, HostCalls.getNVoiceAppID_AppKey])
            host.On(name, () => "");
        host.On(HostCalls.getAllTypeNoticeData, (string scene) => Notices(folders, scene));
        host.On(HostCalls.useLeBianHotUpdate, () => false);
        // No InstallAPK: players install a new version themselves, from the page that it is published on.
        host.On(HostCalls.WriteApkChannelId, (string path, string channelId) => { });
    }

    /// <summary>Throws, because the client would keep trying to use an empty address.</summary>
    static string NoDownloads() => throw new HostCallException("Nothing is downloaded: all content came with the program.");

    /// <summary>Adds service keys, which are never part of the program, from a file that only its owner can read.</summary>
    static Dictionary<string, string> BaseConfig(Edition edition, HostFolders folders, GameServer server)
    {
        var values = new Dictionary<string, string>(edition.BaseConfig);
        if (server.ContactService is { } service)
            values["profileService"] = service;
        var file = Path.Combine(folders.Host, "secrets.json");
        if (!File.Exists(file))
            return values;
        if (!OperatingSystem.IsWindows())
            File.SetUnixFileMode(file, UnixFileMode.UserRead | UnixFileMode.UserWrite);
        foreach (var (key, value) in new StoredFile<Dictionary<string, string>>(file).Value)
            values[key] = value;
        return values;
    }

    /// <summary>Notices written to a file by testers.</summary>
    static string Notices(HostFolders folders, string scene)
    {
        var file = Path.Combine(folders.Host, "notices", Path.GetFileName(scene) + ".json");
        return File.Exists(file) ? File.ReadAllText(file) : "";
    }
}
