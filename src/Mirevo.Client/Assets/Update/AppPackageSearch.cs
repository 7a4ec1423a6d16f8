using System.Collections;

namespace Mirevo.Client.Assets;

/// <summary>Looks for a version of the program on the content network, for this edition or one that can stand in for it.</summary>
sealed class AppPackageSearch(string cdn, string version)
{
    const float TimeOut = 10;
    const int LongestMd5 = 63;

    readonly string folder = $"{(cdn.EndsWith('/') ? cdn[..^1] : cdn)}/apks/{version}/";

    /// <summary>Null when there is none, or none whose content can be checked.</summary>
    public AppPackage? Found { get; private set; }

    /// <summary>Looks for the mark that keeps the outside updater out of this version.</summary>
    public IEnumerator IsCDNExistLeBianFile(Action<bool> result)
    {
        using var mark = WebRequest.Get(folder + "closelebian.txt").Send();
        yield return mark;
        result(mark.Failure == WebFailure.None);
    }

    /// <summary>The last one of the editions that has a package counts.</summary>
    public IEnumerator Run()
    {
        Found = null;
        foreach (var channel in Channels())
        {
            using var size = Get(channel + "size.txt");
            yield return size;
            if (size.Failure != WebFailure.None)
                continue;
            using var digest = Get(channel + "md5.txt");
            yield return digest;
            if (digest.Failure == WebFailure.None && digest.Text is { Length: > 0 and <= LongestMd5 } md5)
                Found = new AppPackage($"{folder}{channel}.apk", md5.Trim(), ulong.TryParse(size.Text, out var bytes) ? bytes : 0);
            else
                Log.Error($"{folder}{channel}.apk has no digest to check it with: the player is sent to the shop instead.");
        }
    }

    /// <summary>The edition as which the program was downloaded, those that stand in for it, then the one as which it was built.</summary>
    static List<string> Channels()
    {
        var channels = new List<string>();
        AddWithFallbacks(PlatformBridge.Instance.GetChannelID());
        AddWithFallbacks(AppUtil.GetBuildChannelId());
        return channels;

        void AddWithFallbacks(string? channel)
        {
            for (; !string.IsNullOrEmpty(channel) && !channels.Contains(channel); channel = GlobalConfig.Instance.GetChannelConfig(channel)?.FallbackChannelId)
                channels.Add(channel);
        }
    }

    WebRequest Get(string name)
    {
        var request = WebRequest.Get(folder + name);
        request.Timeout = TimeOut;
        return request.Send();
    }
}
