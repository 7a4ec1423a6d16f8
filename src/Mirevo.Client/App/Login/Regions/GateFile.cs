using System.Text;

namespace Mirevo.Client.App;

/// <summary>Server lists from the content network. If a download fails, the last copy or the packaged list is used.</summary>
static class GateFile
{
    const float TimeOut = 5;

    /// <summary>The list of regions.</summary>
    public static string Regions =>
        PlatformBridge.IsPreviewChineseMainland ? "regionsinfo_international_p1_cn.txt" : AppUtil.GetRegionsFileName() + ".txt";

    /// <summary>The list of alternative addresses.</summary>
    public static string OtherWays
    {
        get
        {
            if (PlatformBridge.IsPreviewChineseMainland)
                return "accelerate_preview.txt";
            if (PlatformBridge.IsForceChineseMainland)
                return "accelerate_cn_multiversion.txt";
            return AppUtil.GetBaseConfigValueByKey("accFileName") is { Length: > 0 } name
                ? name + ".txt" : "accelerate_new_multiversion.txt";
        }
    }

    /// <summary>Prepares the download; the caller sends it.</summary>
    public static WebRequest Request(string name)
    {
        var networks = CdnConfig.DefaultCdns;
        return WebRequest.Get($"{networks[Random.Shared.Next(networks.Length)]}/gatesvr/{name}").With(TimeOut);
    }

    /// <summary>Stores a downloaded list for starts without a network.</summary>
    public static void Keep(string name, byte[] content) => Utility.SafeWriteAllBytes(CopyOf(name), content);

    /// <summary>The stored or packaged list; empty if there is none.</summary>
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
