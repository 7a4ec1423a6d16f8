/*
 * Ends a match, either over several frames through a routine on worldObject, or at once when the
 * program ends. The routine first lets windows and figures go, then disposes the core, frees
 * pooled things, and disables the systems. The instance is cleared last, because Create returns
 * the old match while it is set.
 */
using System.Collections;

namespace Mirevo.Client.Battle;

public sealed partial class BattleWorld
{
    /// <summary>Frames that windows and figures get to let go.</summary>
    const int FramesBefore = 5, FramesAfter = 10;

    /// <summary>Clears up over several frames and then calls <see cref="disposeCompleteEvent"/>. Does nothing the second time.</summary>
    public void Dispose()
    {
        VoiceManager.Instance?.QuitBattleRoom();
        _clientData.currentLockPlayer = -1;
        cppCoreDefine?.DisposeProcessor();
        worldObject.StartRoutine(DiposeProcessor());
    }

    IEnumerator DiposeProcessor()
    {
        // The flag stays true until Init of the next match, so a second routine ends here.
        if (s_isDispose)
            yield break;
        s_isDispose = true;
        for (var i = 0; i < FramesBefore; i++)
            yield return null;
        var boards = World.Default!.GetOrCreate<BattleAreaSceneSystem>();
        while (boards.isPost)
            yield return null;

        _data.isInBattle = false;
        commandSystem.ClearVideo();
        UIBattle.DestroyInstance();
        BattleCamera.DestroyInstance();
        SceneTemplatesArea.DestroyInstance();
        BattleEventFilterMgr.DestroyInstance();
        BattleEventChessPlayerBridgeMgr.DestroyInstance();
        chessVisibleSystem.ClearSharedChess();
        cppCoreDefine!.Dispose();
        BattleLogicHelper.Clear();
        World.Default.GetOrCreate<AutoDestroySystem>().ForceClear(isManulRun: true);
        var pool = World.Default.GetOrCreate<EndOfFrameFreePoolSystem>();
        pool.isAutoFree = true;
        for (var i = 0; i < FramesAfter; i++)
            yield return null;

        pool.isAutoFree = false;
        // Must follow the disposals above, since whatever is still recorded gets logged as left
        // behind.
        SwigMemoryCounter.Instance.Check();
        yield return MemoryControlSystem.Instance.ForceUnloadAndWait();
        // The systems are only disabled: EnableSystems switches the same list on again for the
        // next match.
        foreach (var system in _battleSystems!)
            system.Enabled = false;
        ClearBridges();
        BattleEventFilterMgr.DestroyInstance();
        // Destroying the node calls Ended, which would run EndWithProgram, dispose the core again
        // and drop disposeCompleteEvent before it is called.
        worldObject.Ended = null;
        worldObject.Node.Destroy();
        cppCoreDefine = null;
        instance = null;
        disposeCompleteEvent?.Invoke();
    }

    static void ClearBridges()
    {
        // These collections are static and outlive the match, so entries left here would be found
        // by lookups in the next one.
        ChessPlayerBridge.s_ShareSlotsChangedEvents.Clear();
        ChessBridge.s_cache.Clear();
        ChessBridge.s_Handle2Chess.Clear();
        BattleCharacterBridge.s_cache.Clear();
        BattleBuffBridge.s_cache.Clear();
        BattleSkillObjectBridge.s_cache.Clear();
        BattleEffectInfoCharacterProcessor.instance.Clear();
    }

    /// <summary>The program ends in the midst of a match: there are no more frames to wait for.</summary>
    void EndWithProgram()
    {
        s_isDispose = true;
        cppCoreDefine?.DisposeProcessor();
        cppCoreDefine?.Dispose();
        ClearBridges();
        (instance, disposeCompleteEvent) = (null, null);
    }
}
