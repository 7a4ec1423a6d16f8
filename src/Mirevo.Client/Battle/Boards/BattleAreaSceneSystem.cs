/*
 * Changes the visible board when the watched player changes or a refresh is forced. OnUpdate notes
 * the change in _loadTask and starts LoadSceneProcess unless it is running; the routine works
 * through the queue over several frames. Change covers the screen, hides the old board, lays the
 * new one and, if a fight has been missed, lets it catch up before uncovering. isPost is true from
 * the noted change until Reset, so other systems can wait for it.
 */
using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>Shows the board of the player who is being watched, and covers the screen while another one takes its place.</summary>
[BattleSystem]
[NoAutoCreate]
[RunAlways]
[RunIn(typeof(BattleRefreshPerformerGroup))]
public sealed partial class BattleAreaSceneSystem : EntitySystem
{
    const int TriesForFight = 120, CatchUpFrames = 10;
    const float CatchUpSpeed = 8;

    readonly List<LoadTask> _loadTask = [];
    /// <summary>
    /// Starts at -1, so the first player to be watched counts as a change.
    /// </summary>
    int _lastLockId = -1;
    Routine? _routine;

    /// <summary>A change has begun or is about to.</summary>
    public bool isPost { get; private set; }

    /// <summary>Set to build the board anew although the same player is being watched. Falls back when the change begins.</summary>
    public bool isForceRefresh { get; set; }

    protected override void OnUpdate()
    {
        if (BattleWorld.instance is not { cppCoreDefine.isChessPlayerInitOver: true } battle
            || BattleLogicHelper.Context is not { swigCPtr: not 0 })
            return;
        var watched = battle.battleClientData.currentLockPlayer;
        if (!isForceRefresh && watched == _lastLockId)
            return;
        // Forced means the same player again. If the player has changed as well, it is a usual
        // change.
        _loadTask.Add(new LoadTask(_lastLockId, watched, isForceRefresh && watched == _lastLockId));
        (_lastLockId, isPost, isForceRefresh) = (watched, true, false);
        // A running routine takes the new task from the queue itself.
        if (_routine is null or { IsOver: true })
            _routine = Scheduler.Instance.StartRoutine(LoadSceneProcess());
        // If no routine could be started, isPost must not stay true, as others wait for it to
        // fall.
        if (_routine == null)
            Reset();
    }

    protected override void OnDestroy()
    {
        if (Scheduler.HasInstance)
            Scheduler.Instance.StopRoutine(ref _routine);
    }

    /// <summary>The fight takes place there, unless the user wants to see the own board always.</summary>
    static ChessPlayerBridge BoardOwner(ChessPlayerBridge watched)
    {
        var match = BattleLogicHelper.Context;
        // Holds in the preparation and the fight; in other phases the watched player's own board
        // is shown.
        var isVisiting = BattleWorld.instance!.battleClientData.isChangeScene
            && match.currentPhase is ERoundPhase.RP_PREPARE_BATTLE or ERoundPhase.RP_BATTLE
            && !BattleLogicHelper.IsCreepRound(match.currentRound) && !watched.playerCPPCore.isCurrentHome;
        return isVisiting ? BattleLogicHelper.GetPlayer((uint)watched.playerCPPCore.current_enemy) ?? watched : watched;
    }

    static void SetVisible(ChessPlayerBridge player, bool isVisible, bool isDispatch)
    {
        foreach (var member in player.Team?.PlayerList ?? [player])
            BattleWorld.instance!.cppCoreDefine!.SetAreaVisible((int)member.ID, isVisible, isDispatch);
    }

    IEnumerator LoadSceneProcess()
    {
        try
        {
            while (_loadTask.Count > 0)
            {
                var task = _loadTask[0];
                _loadTask.RemoveAt(0);
                // Without isChangeScene, BoardOwner gives the watched player's own board in any
                // phase, so a forced task has nothing to change.
                if (!task.isForce || BattleWorld.instance!.battleClientData.isChangeScene)
                    yield return Change(task);
            }
            if (SceneTemplatesArea.HasInstance && BattleLogicHelper.LockPlayer is { } watched)
                SceneTemplatesArea.Instance.RebuildAreaCollider(BattleLogicHelper.Context.currentPhase == ERoundPhase.RP_BATTLE
                    ? (int)watched.ID : -1);
        }
        finally
        {
            // Also reached when a step throws; otherwise isPost would stay true.
            Reset();
        }
    }

    IEnumerator Change(LoadTask task)
    {
        var (from, to) = (BattleLogicHelper.GetPlayer((uint)task.hide), BattleLogicHelper.GetPlayer((uint)task.show));
        // SetVisible shows a whole team at once, so between team mates just the short effects have
        // to end.
        if (from != null && to != null && !task.isForce && from.CampId == to.CampId)
        {
            BattleWorld.instance!.visibleSystem.SetForceClearAutoDestroy();
            yield break;
        }
        if (from != null)
        {
            if (to != null)
                yield return Wait.Seconds(UIBattleAreaSwitch.FadeIn()); // else the match ends, and is covered already
            // Comes before the new scenes are chosen, so that these can be taken from the cache.
            // ClearCache has to wait until after that.
            ClearSceneTemplate();
            // A forced change hides and shows the same player's area, so it is not dispatched.
            SetVisible(from, false, !task.isForce);
        }
        yield return null;
        if (to != null)
        {
            SetSceneByTemplate(BoardOwner(to));
            BattleWorld.loadInfoProgressEvent?.Invoke(1, true, false);
            SetVisible(to, true, !task.isForce);
        }
        ClearCache();
        // For the first board from is null, and no replay is asked for.
        if (from != null && to != null && IsFightMissing(task.show))
        {
            BattleWorld.instance!.cppCoreDefine!.RequestCurrentRoundReplayData(task.show);
            if (BattleLogicHelper.Context.currentPhase != ERoundPhase.RP_PREPARE_BATTLE)
                yield return CatchUp(to); // else nothing has been missed
        }
        UIBattleAreaSwitch.FadeOut();
        yield return null;
    }

    static bool HasFights =>
        BattleLogicHelper.Context.currentPhase is ERoundPhase.RP_PREPARE_BATTLE or ERoundPhase.RP_BATTLE or ERoundPhase.RP_AFTER_BATTLE;

    static bool IsFightMissing(int player) => HasFights && !BattleWorld.instance!.commandSystem.CheckPlayerVideoReady(player);

    /// <summary>Lets pieces reach their places unseen. A fight that was asked for at the end of its round may never come.</summary>
    static IEnumerator CatchUp(ChessPlayerBridge player)
    {
        // Waits at most 120 frames, fewer if the fight arrives or the phases with fights end.
        for (var i = 0; i < TriesForFight && HasFights && player.battleAreaLogic is not { videoPlayer.swigCPtr: not 0 }; i++)
            yield return null;
        var usual = Time.Scale;
        // Ten frames at 8 times the speed let about as much time pass as 80 at normal speed.
        Time.Scale = CatchUpSpeed;
        try
        {
            for (var i = 0; i < CatchUpFrames; i++)
                yield return null;
        }
        finally
        {
            // Puts back the earlier value and not 1, so a speed that was set before survives.
            Time.Scale = usual;
        }
    }

    void Reset()
    {
        _loadTask.Clear();
        isPost = false;
    }

    record struct LoadTask(int hide, int show, bool isForce);
}
