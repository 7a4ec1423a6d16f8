using System.Collections;

namespace Mirevo.Client.App;

/// <summary>The web service for notices that the edition names. Most have none.</summary>
static class NoticeService
{
    const string AddressSetting = "noticeAddress";
    const float WebInterval = 600_000, Patience = 10;

    /// <summary>Testers can name another service, as "[environment]address".</summary>
    static string HttpNoticePath =>
        DebugConfig.IsDebugMode && DebugConfig.NoticeEnv.Split(']') is [_, .., var chosen]
        && chosen.StartsWith("http", StringComparison.Ordinal)
        ? chosen : AppUtil.GetBaseConfigValueByKey(AddressSetting) ?? "";

    /// <param name="isAtOnce">Even if it was asked a short time ago.</param>
    /// <param name="answered">Gets the answer, or an empty text without one.</param>
    /// <returns>Whether a request was sent.</returns>
    public static bool Load(NOTICESCREENINGSHOWTYPE type, string page, bool isAtOnce, Action<string> answered)
    {
        if (HttpNoticePath is not { Length: > 0 } service
            || GateServerPickMgr.Instance.GetAllRegionInfo() is not [{ environment: { Length: > 0 } environment }, ..]
            || !isAtOnce && !Util.OperateCD.IsOperate($"Web{type}Notice", WebInterval))
            return false;
        Scheduler.Instance.StartRoutine(Ask(WebNotices.AddressOf(service + page, environment, type), answered));
        return true;
    }

    static IEnumerator Ask(string address, Action<string> answered)
    {
        using var request = WebRequest.Get(address);
        request.Timeout = Patience;
        yield return request.Send();
        if (request.Failure != WebFailure.None)
            Log.Warning($"No notices from {HttpNoticePath}: {request.Error}");
        answered(request.Failure == WebFailure.None ? request.Text : "");
    }
}
