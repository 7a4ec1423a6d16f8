using System.Collections;

namespace Mirevo.Client.App;

/// <summary>Searches the content network for a version of the program, for this edition or a compatible one.</summary>
sealed class AppPackageSearch(string cdn, string version)
{
    const float TimeOut = 10;
    const int LongestMd5 = 63;

    readonly string _folder = $"{(cdn.EndsWith('/') ? cdn[..^1] : cdn)}/apks/{version}/";

    /// <summary>Null if there is none, or if its content can't be verified.</summary>
    public AppPackage? Found { get; private set; }

    /// <summary>Looks for the file that disables the external updater for this version.</summary>
    public IEnumerator IsCDNExistLeBianFile(Action<bool> result)
    {
        using var mark = WebRequest.Get(_folder + "closelebian.txt").Send();
        yield return mark;
        result(mark.Failure == WebFailure.None);
    }

    /// <summary>If several editions have a package, the last one is used.</summary>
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
                Found = new AppPackage($"{_folder}{channel}.apk", md5.Trim(), ulong.TryParse(size.Text, out var bytes) ? bytes : 0);
            else
                Log.Error(
                    $"{_folder}{channel}.apk has no MD5 file next to it, so it can't be verified. The player is sent to the shop instead.");
        }
    }

    /// <summary>The edition that was downloaded, its fallbacks, then the edition that was built.</summary>
    static List<string> Channels()
    {
        var channels = new List<string>();
        AddWithFallbacks(PlatformBridge.Instance.GetChannelID());
        AddWithFallbacks(AppUtil.GetBuildChannelId());
        return channels;

        void AddWithFallbacks(string? channel)
        {
            for (; !string.IsNullOrEmpty(channel)
                && !channels.Contains(channel); channel = GlobalConfig.Instance.GetChannelConfig(channel)?.FallbackChannelId)
                channels.Add(channel);
        }
    }

    WebRequest Get(string name)
    {
        var request = WebRequest.Get(_folder + name);
        request.Timeout = TimeOut;
        return request.Send();
    }
}
