using System.Collections;
using System.Globalization;

namespace Mirevo.Client.Battle;

/// <summary>
/// The player is in a match: it loads, runs and ends in states of its own. The match's world is always cleared up first; only when that is
/// complete the client moves on, to the lobby, to the login or into the rebuilt match.
/// </summary>
public partial class BattleState2() : OnlineStateSingleton<BattleState2>(Place.Match)
{
    const int NeverSleep = -1;

    /// <summary>These two enclose each stay, but not a reconnect.</summary>
    public static Action? OnEnterBattle, OnLeaveBattle;

    int _defaultSleepTimeOut;
    BattleCreateInfo? _creatInfo;

    public StackFsm Fsm { get; private set; }

    public override void Initialize()
    {
        Fsm = StackFsm.CreateSingleton<BattleStateAttribute>(null);
        OnlineState.IsAt[(int)Place.Lesson] = static () => IsInstanceActive && GuideManager.IsGuide;
        BattleConnector.Entered.Add(processEnterBattleStateDirectly);
        BattleConnector.Watched.Add(BeginToWatch);
    }

    public override void Uninitialize()
    {
        BattleConnector.Entered.Remove(processEnterBattleStateDirectly);
        BattleConnector.Watched.Remove(BeginToWatch);
    }

    /// <param name="arg">A <see cref="BattleCreateInfo"/>.</param>
    public override void OnEnterState(object? arg)
    {
        _creatInfo = (BattleCreateInfo)arg!;
        OnEnterBattle?.Invoke();
        RenderLevelManager.Instance.GetRenderLevelObject<RenderLevelObject_QualitySetting>()!.SetSettingBias(
            RenderLevelObject_QualitySetting.BattleBias);
        (_defaultSleepTimeOut, Screen.SleepTimeout) = (Screen.SleepTimeout, NeverSleep);
        Fsm.EnterState(BattleLoadingState2.Name, arg); // begins at the end of the frame, when the match's world is there
        AtEnd(BattleConnector.Instance.Network.RegisterMsgCallback(this));
        When(BattleConnector.GivenUp, ProcessLeaveBattle);
        When(OnlineState.MatchCancelled, ProcessLogout);
        BattleWorld.Create(_creatInfo.IsOfflineModel, _creatInfo, true);
    }

    public override void LeaveProcessTrigger()
    {
        if (BattleWorld.instance is null || BattleWorld.s_isDispose)
        {
            TransitionStatus = eFsmStateTransition.Accomplish;
            return;
        }
        TransitionStatus = eFsmStateTransition.LeaveInTransition;
        EndWorld(() => TransitionStatus = eFsmStateTransition.Accomplish);
    }

    public override void OnLeaveState()
    {
        _creatInfo = null;
        OnLeaveBattle?.Invoke();
        OnlineState.LeftMatch.Invoke();
        ForgetTransport();
        _isWaitReconnectting = false; // whoever leaves meanwhile isn't reconnected any more
        RenderLevelManager.Instance.GetRenderLevelObject<RenderLevelObject_QualitySetting>()!.SetSettingBias(0);
        Screen.SleepTimeout = _defaultSleepTimeOut;
        var link = BattleConnector.Instance.Network;
        BattleConnector.Instance.Disconnect();
        BattleConnector.Instance.LoginParam = null;
        Fsm.LeaveCurrentState();
        UIMenuManager.Close(Stay.Battle);
        ChatMgr.Instance.Leave();
        ReportDelays(link);
        FreeResources();
    }

    /// <summary>Returns to the lobby, unless the player is being logged out.</summary>
    public void ProcessLeaveBattle()
    {
        if (OnlineState.IsLoggingOut)
            return;
        Scheduler.Instance.StartRoutine(Cover());
        EndWorld(OnBattleWorldDisposeComplete);
    }

    /// <param name="logout">Called once the match is cleared up.</param>
    public void ProcessLogout(Action logout)
    {
        BattleConnector.Instance.LoginParam = null; // else it would come back and go on with the match
        BattleConnector.Instance.Disconnect();
        Fsm.LeaveCurrentState();
        EndWorld(logout.Invoke);
    }

    void OnBattleWorldDisposeComplete() => ParentFsm?.EnterState(OnlineState.Lobby); // a match that is shown alone has no lobby

    /// <summary>The match is cleared up behind its last picture.</summary>
    static IEnumerator Cover()
    {
        yield return Wait.EndOfFrame;
        if (BattleWorld.instance != null)
            Curtain.Close();
    }

    /// <summary>What is to come after an end that has begun already takes the place of what was to come before.</summary>
    static void EndWorld(BattleWorld.OnDiposeComplete next)
    {
        BattleWorld.disposeCompleteEvent = null;
        if (BattleWorld.instance is not { } world)
        {
            next();
            return;
        }
        BattleWorld.disposeCompleteEvent = () =>
        {
            BattleWorld.disposeCompleteEvent = null;
            next();
        };
        world.Dispose();
    }

    static void ReportDelays(TcpNetwork link) =>
        PlatformBridge.Instance.SetEvent(StatisticsEventNames.BattleNetStatus, new Dictionary<string, string>
        {
            ["Average"] = link.AverageDelayMs.ToString(CultureInfo.InvariantCulture),
            ["Max"] = link.MaxDelayMs.ToString(CultureInfo.InvariantCulture),
            ["Min"] = link.MinDelayMs.ToString(CultureInfo.InvariantCulture),
            ["IpPort"] = $"{link.ServerAddr.Url}:{link.ServerAddr.Port}",
        });

    /// <summary>Pools and pictures would grow with each match.</summary>
    static void FreeResources()
    {
        Tween.KillAll();
        ObjectPoolManager.Clear();
        AutoDestroyManager.ClearAll();
        SceneObjectPoolMgr.ClearAll();
        SharedSpriteMaterial.Clear();
        RoleAnimInfo.Clear();
        EngineResLoader.UnloadAll();
        AudioManager.Instance?.Clear();
        ABLoader.Instance.UnloadUnusedAssets();
    }
}
