using System.Collections;

namespace Mirevo.Client.App;

/// <summary>
/// Decides which files are downloaded during a login. These are all changed files, so nothing is left for the background, and calls by
/// the network watcher or the player have no effect.
/// </summary>
public class CompatibleResUpdate : BaseResUpdate
{
    /// <summary>Up to this size in bytes, changed high-quality art is downloaded at login even if the player doesn't use it.</summary>
    public const int HIGH_QUALITY_FELLOW_UPDATE_SIZE = 10 << 20;

    /// <summary>The player has paused the update.</summary>
    public bool ManualSubpendUpdate;

    public CompatibleResUpdate()
    {
        Scheduler.Instance.StartRoutine(WatchNetwork());
        OnlineState.LeftMatch.Add(ResumeAfterBattle);
    }

    /// <summary>Once everything is downloaded, only the last three values can be set.</summary>
    public ResUpdateStatus Status
    {
        get => _CurrentStatus;
        set
        {
            var settings = GameSettings.Instance;
            if (value == _CurrentStatus || value < ResUpdateStatus.WaitCombine && settings.IsAllDownLoaded)
                return;
            _CurrentStatus = value;
            if (value < ResUpdateStatus.WaitCombine)
                return;
            settings.IsAllDownLoaded = true;
            RemoveWatcher();
        }
    }

    /// <param name="clientRes">Lines of the list of installed files.</param>
    /// <param name="serverRes">Lines of the server's list.</param>
    /// <returns>The files to download, by name. If a file is listed twice, the first line is used.</returns>
    public Dictionary<string, ResInfo> DefaultUpdateFiles(string[] clientRes, string[] serverRes)
    {
        Log.Info(">>>>>>>>>获取兼容性更新数据");
        var comparison = new ResCompareHandler(clientRes, serverRes);
        var (needed, high) = (new List<ResInfo>(), new List<ResInfo>());
        comparison.TryMatch(ResInfo.ResType.Default, needed);
        comparison.TryMatch(ResInfo.ResType.High, high);
        if (high.Count > 0 && high.Sum(info => info._Size) >= HIGH_QUALITY_FELLOW_UPDATE_SIZE && !GameSettings.Instance.IsAllDownLoaded)
        {
            high.Clear();
            Status = ResUpdateStatus.WaitUpdate;
        }
        else
        {
            Status = ResUpdateStatus.Finished;
        }
        Log.Info($"登录更新个数 低配 = {needed.Count}; 高配 = {high.Count}");
        var files = new Dictionary<string, ResInfo>();
        foreach (var info in needed.Concat(high))
            files.TryAdd(info._Name, info);
        return files;
    }

    public override void Pause() => Status = ResUpdateStatus.Suspend;

    public override void Error() => Status = ResUpdateStatus.Error;

    public override void ReConnect()
    {
        Status = ResUpdateStatus.None;
        TryDownLoad(null, null, false);
    }

    /// <summary>Does nothing: everything was downloaded at login.</summary>
    public void TryDownLoad(Action<long, long>? Progress, Action<ResUpdateStatus>? Status, bool Mannual) { }

    /// <summary>Called when the player logs out. No download is running, so it finishes immediately.</summary>
    public void Offline(Action? Finish) => Finish?.Invoke();

    void ResumeAfterBattle()
    {
        if (Status != ResUpdateStatus.Suspend || ManualSubpendUpdate)
            return;
        Log.Info("退出战斗 --------------- 自动 开始下载");
        ReConnect();
    }

    /// <summary>Starts watching for network changes, unless the content network answers although the device reports no network.</summary>
    IEnumerator WatchNetwork()
    {
        using var probe = WebRequest.Get(CdnConfig.MasterCdn(CdnConfig.ResCdns)).Send();
        yield return probe;
        var isReachable = probe.Failure is WebFailure.None or WebFailure.Refused;
        if (isReachable && Retries.Device == Reachability.NotReachable || Scenes.Find("Boot") is not { } boot)
            yield break;
        RemoveWatcher();
        boot.Add<NetWatcher>().Init(this);
    }

    static void RemoveWatcher()
    {
        if (Scenes.Find("Boot")?.Get<NetWatcher>() is { } watcher)
            watcher.Destroy();
    }
}
