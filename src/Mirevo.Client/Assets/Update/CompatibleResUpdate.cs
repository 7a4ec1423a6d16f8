using System.Collections;

namespace Mirevo.Client.Assets;

/// <summary>
/// Decides which files a login fetches. It fetches all that have changed, so nothing is left to be done in the background, and what
/// the network watcher and the players ask for has no effect.
/// </summary>
public class CompatibleResUpdate : BaseResUpdate
{
    /// <summary>Bytes of changed high-quality art up to which it comes with the login even for those who play without it.</summary>
    public const int HIGH_QUALITY_FELLOW_UPDATE_SIZE = 10 << 20;

    /// <summary>The player does not want it to go on by itself.</summary>
    public bool ManualSubpendUpdate;

    public CompatibleResUpdate()
    {
        Scheduler.Instance.StartRoutine(WatchNetwork());
        BattleState2.OnLeaveBattle += ResumeAfterBattle;
    }

    /// <summary>Once everything is here, only the last three can be set.</summary>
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

    /// <param name="clientRes">Lines of the list of what is installed.</param>
    /// <param name="serverRes">Lines of the server's list.</param>
    /// <returns>The files to fetch by their names. Of two lines for one file the first one counts.</returns>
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

    /// <summary>Nothing is left for the background.</summary>
    public void TryDownLoad(Action<long, long>? Progress, Action<ResUpdateStatus>? Status, bool Mannual) { }

    /// <summary>The player leaves the lobby: nothing is under way that would have to end first.</summary>
    public void Offline(Action? Finish) => Finish?.Invoke();

    void ResumeAfterBattle()
    {
        if (Status != ResUpdateStatus.Suspend || ManualSubpendUpdate)
            return;
        Log.Info("退出战斗 --------------- 自动 开始下载");
        ReConnect();
    }

    /// <summary>Without any network there is nothing to watch, except when the content network does not answer either.</summary>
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
