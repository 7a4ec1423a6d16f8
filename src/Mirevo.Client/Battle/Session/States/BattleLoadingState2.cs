/*
 * Loads a match behind the loading screen and then hands over to BattleRunState2. StartLoad resets
 * the shared fields, subscribes to the world's load events and starts the DoLoading routine.
 * OnLoading writes the reported progress and flags into fields, and the routine polls them frame
 * by frame, first until the world is loaded, then until all players are ready. A first load ends
 * with a change of state, a reconnect by calling OnLeaveState and StartGame directly. If either
 * wait takes too long, the routine ends and a dialog lets the user reconnect or leave.
 */
using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>The match is being loaded, behind the screen with all players.</summary>
public partial class BattleLoadingState2 : BattleStateSingleton<BattleLoadingState2>
{
    /// <summary>The heroes of eight line-ups need one more than the lobby.</summary>
    const int SpritePages = 8;

    /// <summary>Seconds until the player is offered a way out. Servers wait for others for two minutes.</summary>
    const float Patience = 90, PatienceWithOthers = 240;
    /// <summary>
    /// Seconds between two updates of the shown progress, so at most 20 a second.
    /// </summary>
    const float TickTime = .05f;

    /// <summary>Everybody in the match, by number.</summary>
    public readonly List<PlayerReadyInfo> PlayerList = [];

    /// <summary>
    /// Null when no load is running. StopLoad uses it to end a load early.
    /// </summary>
    Routine? _loadRoutine;
    FastRandom _fastRandom;
    double _loadingStartTime;
    float _battleWorldLoadProgress;
    /// <summary>
    /// The first two also steer the Progress setter: _isWatch shows the watched player's progress,
    /// and without _useNetwork nothing is sent.
    /// </summary>
    bool _useNetwork, _isWatch, _isBattleLoadComplete, _isPlayerAllReady;

    public override void OnEnterState(object? arg) => StartLoad(arg, isReconnect: false);

    public override void OnLeaveState()
    {
        PlatformBridge.Instance.SetEvent(StatisticsEventNames.BattleLoadingTime,
            new Dictionary<string, string> { ["Time"] = $"{(int)(Time.Real - _loadingStartTime)}" });
        // The routine uses the loading screen, so it must stop before the screen is destroyed.
        StopLoad();
        UIBattleLoading.DestroyInstance();
        ReportGuide(BattleLogicHelper.CreateInfo, StatisticsEventNames.FirstBattleGuideLoadEnd);
        ChatMgr.Instance.IsShowMarquee = true;
    }

    /// <param name="arg">A <see cref="BattleCreateInfo"/>.</param>
    /// <param name="isReconnect">The match runs already, and goes on without a change of the state.</param>
    public void StartLoad(object? arg, bool isReconnect)
    {
        var info = (BattleCreateInfo)arg!;
        // Ends an earlier load before the fields are reset, or its routine would go on with the
        // values of the new one.
        StopLoad();
        _loadingStartTime = Time.Real;
        // Sets the field and not the property, which would already show the value and might report
        // it to the server.
        _progress = 0;
        (_useNetwork, _isWatch) = (!info.IsOfflineModel, info.IsWatch);
        (_battleWorldLoadProgress, _isBattleLoadComplete, _isPlayerAllReady) = (0, false, false);
        PlayerList.Clear();
        // Inside the process everybody is ready from the start; on a server they are marked
        // through AddReadyPlayer.
        PlayerList.AddRange(info.PlayerList.Select(player => new PlayerReadyInfo { Data = player, Ready = info.IsOfflineModel }));
        ReportGuide(info, StatisticsEventNames.FirstBattleGuideLoadStart);
        _fastRandom = new FastRandom();
        // The battle id is the same for everybody in the match, and so is the sequence. The one
        // number drawn and thrown away belongs to it: leaving it out on one client would give that
        // client another order.
        _fastRandom.InitSeed(info.BattleId);
        _fastRandom.NextInt(10);
        // Must come before the routine starts, which uses the screen's instance at once.
        UIBattleLoading.ShowPopup();
        // Removing a handler that isn't there does nothing, so this pair leaves exactly one
        // subscription.
        BattleWorld.loadInfoProgressEvent -= OnLoading;
        BattleWorld.loadInfoProgressEvent += OnLoading;
        Scheduler.Instance.StartRoutine(DoLoading(info, isReconnect), ref _loadRoutine);
    }

    public void StopLoad()
    {
        Scheduler.Instance.StopRoutine(ref _loadRoutine);
        BattleWorld.loadInfoProgressEvent -= OnLoading;
    }

    /// <summary>The same order for everybody in the match. The first one always ends up last.</summary>
    public List<T> RandomSort<T>(List<T> list)
    {
        // Each item goes in front of some item already there, never at the end. A, B, C begins as
        // A, then B A, then C B A or B C A. Every call moves the random sequence on, so calls must
        // come in the same order on all clients.
        var sorted = new List<T>(list.Count);
        foreach (var item in list)
            sorted.Insert(_fastRandom.NextInt(sorted.Count), item);
        return sorted;
    }

    /// <summary>Both flags only rise: a later report may leave one of them out.</summary>
    void OnLoading(float progress, bool isComplete, bool isPlayerReady)
    {
        _battleWorldLoadProgress = progress;
        _isBattleLoadComplete |= isComplete;
        _isPlayerAllReady |= isPlayerReady;
        DebugLogger.LogError($"{progress} isComplete {isComplete} player ready{isPlayerReady}");
    }

    IEnumerator DoLoading(BattleCreateInfo info, bool isReconnect)
    {
        BattleCamera.CreateInstance();
        // The two reconnect values differ: info.IsReconnect says that the server's match had
        // begun, the parameter that this load runs without a change of state.
        yield return UIBattleLoading.Instance.Loading(info, _fastRandom, info.IsReconnect);
        if (!isReconnect)
            Curtain.Open();
        Progress = 1;
        yield return null;
        // The pools are emptied before unused assets are unloaded, since pooled objects could
        // still hold on to them.
        ObjectPoolManager.Clear();
        AutoDestroyManager.ClearAll();
        SceneObjectPoolMgr.ClearAll();
        EngineResLoader.Instance.ForceUnloadUnused();
        yield return ABLoader.Instance.UnloadUnusedAssets();
        Progress = 2;
        yield return null;
        Atlas.MakeRoom(SpritePages);
        yield return null;
        Device.FreeMemory();
        Progress = 3;
        yield return null;
        BattleCamera.Instance.Install();
        SceneTemplatesArea.CreateInstance();
        UIBattle.Instance.InitializeBattle();
        // Stays off while the world loads and is turned on again just before the match is entered.
        BattleCamera.Instance.Cam.Enabled = false;

        for (double tick = 0; !_isBattleLoadComplete; )
        {
            // Measured from StartLoad, so the steps above count too. The second limit has the same
            // start and is a total of 240 seconds, not 240 more.
            if (Time.Real - _loadingStartTime > Patience)
            {
                OfferWayOut();
                yield break;
            }
            if (Time.Real - tick > TickTime)
            {
                tick = Time.Real;
                // A fraction of 0 shows 1, .5 shows 51, and 1 would give 101 but is held at 99.
                // 100 is kept for when the load is complete.
                Progress = Math.Clamp((int)(_battleWorldLoadProgress * 100) + 1, 0, 99);
            }
            yield return null;
        }
        // The step to 100 is sent at once even if the last report is less than a second old.
        Progress = 100;
        // Computers have no client that would report for them.
        foreach (var player in info.PlayerList)
            if (player.IsComputer)
                UpdateOtherProgress(player.id, 100);
        BattleWorld.instance!.cppCoreDefine!.InitClientPlayerController();
        // Inside the process only the flag counts. On a server the wait also lasts while the
        // context has no native object behind it or the round is still waiting for others. A null
        // Context matches neither pattern and doesn't hold things up.
        while (!_isPlayerAllReady
            || _useNetwork && BattleLogicHelper.Context is { swigCPtr: 0 } or { currentPhase: ERoundPhase.RP_WAITING_OTHER_PLAYER })
        {
            if (Time.Real - _loadingStartTime > PatienceWithOthers)
            {
                OfferWayOut();
                yield break;
            }
            yield return null;
        }
        BattleWorld.loadInfoProgressEvent -= OnLoading;
        AddReadyPlayer(SelfPlayerInfo.UserId);
        if (!isReconnect)
        {
            yield return Wait.EndOfFrame;
            Curtain.Close();
        }

        BattleCamera.Instance.Cam.Enabled = true;
        GameSettings.Instance.ApplySettings();
        // Cleared before leaving, because OnLeaveState calls StopLoad and would otherwise try to
        // stop the routine that is running these very lines.
        _loadRoutine = null;
        if (isReconnect)
        {
            // No state is left or entered here, so the clean-up has to be called by hand before
            // the game starts.
            OnLeaveState();
            BattleRunState2.Instance.StartGame(info);
        }
        else
            ParentFsm!.EnterState(BattleRunState2.Name, info);
    }

    static void ReportGuide(BattleCreateInfo? info, string step)
    {
        if (info is { IsGuide: true })
            PlatformBridge.Instance.SetEvent(step, Array.Empty<object>());
    }

    /// <summary>Nobody should look at a loading screen for ever.</summary>
    static void OfferWayOut() =>
        UIPopupDialog.OpenYesNo(Localization.GetText("Common_Prompt"), Localization.GetText("Loading_TooLong"), button =>
        {
            // Any answer other than Yes leaves the match.
            if (button == ButtonType.Yes)
                BattleState2.Instance.ProcessReconnectBattle();
            else
                BattleState2.Instance.ProcessLeaveBattle();
        });
}
