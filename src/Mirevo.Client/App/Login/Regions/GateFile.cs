using System.Text;

namespace Mirevo.Client.App;

/// <summary>Server lists from the content network. If a download fails, the last copy or the packaged list is used.</summary>
static class GateFile
{
    /// <summary>Failed downloads before the player is asked whether to go on.</summary>
    public const int MostFailures = 5;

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

    /// <param name="retry">Downloads it once more.</param>
    /// <param name="giveUp">Runs before the game closes.</param>
    public static void AskToRetry(Action retry, Action? giveUp = null) =>
        UIPopupDialog.Open2(Localization.GetText("Common_Prompt"), Localization.GetText("NetExp_0"), Localization.GetText("NetExp_1"),
            Localization.GetText("NetExp_2"), button =>
            {
                if (button == ButtonType.Button1)
                {
                    retry();
                    return;
                }
                giveUp?.Invoke();
                AppUtil.ForceExit();
            });
}
