using System.Text;

namespace Mirevo.Client.App;

/// <summary>A list that the login reads from the content network: the newest one, else the copy of the last one, else the packaged one.</summary>
static class GateFile
{
    const float TimeOut = 5;

    /// <summary>The regions. In an installation without a content network, the address of the server itself.</summary>
    public static string Regions => PlatformBridge.IsPreviewChineseMainland ? "regionsinfo_international_p1_cn.txt" : AppUtil.GetRegionsFileName() + ".txt";

    /// <summary>Other ways to the servers.</summary>
    public static string OtherWays
    {
        get
        {
            if (PlatformBridge.IsPreviewChineseMainland)
                return "accelerate_preview.txt";
            if (PlatformBridge.IsForceChineseMainland)
                return "accelerate_cn_multiversion.txt";
            return AppUtil.GetBaseConfigValueByKey("accFileName") is { Length: > 0 } name ? name + ".txt" : "accelerate_new_multiversion.txt";
        }
    }

    /// <summary>Not sent yet.</summary>
    public static WebRequest Request(string name)
    {
        var networks = CdnConfig.DefaultCdns;
        return WebRequest.Get($"{networks[Random.Shared.Next(networks.Length)]}/gatesvr/{name}").With(TimeOut);
    }

    /// <summary>Keeps what was downloaded for days without the network.</summary>
    public static void Keep(string name, byte[] content) => Utility.SafeWriteAllBytes(CopyOf(name), content);

    /// <summary>An empty text when there is none.</summary>
    public static string GetLocalSvrCfgData(string name) =>
        Utility.SafeReadAllBytes(CopyOf(name)) is { } copy
            ? Encoding.UTF8.GetString(copy)
            : BuiltInContent.Load<TextAsset>("gatesvr/" + Path.GetFileNameWithoutExtension(name))?.Text ?? "";

    static string CopyOf(string name) => $"{ResUtility.LocalizedDataPath}gatesvr/{name}";

    static WebRequest With(this WebRequest request, float timeout)
    {
        request.Timeout = timeout;
        return request;
    }
}
