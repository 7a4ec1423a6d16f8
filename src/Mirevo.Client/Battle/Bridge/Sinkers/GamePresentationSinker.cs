namespace Mirevo.Client.Battle;

/// <summary>Hears of new phases and pauses.</summary>
public static class GamePresentationSinker
{
    static readonly GamePresentationSlots _slots = new()
    {
        onNewPhase = match => OnNewPhase(new GamePresentation(match, false)),
        onSuspendLeftTimeChanged = (_, seconds) => OnSuspendLeftTimeChanged(seconds),
        onSuspend = (_, who, index) => OnPause(true, (char)who, index),
        onResume = (_, who, index) => OnPause(false, (char)who, index),
    };

    /// <summary>Tells of rounds and phases once it has its match. Yours: dispose of it.</summary>
    public static GamePresentation CreateGamePresentation()
    {
        var presentation = new GamePresentation(0);
        _slots.Connect(presentation.swigCPtr);
        return presentation;
    }

    /// <summary>The fights of a round are asked for once, before they begin, and dropped when the next round does.</summary>
    static void OnNewPhase(GamePresentation match)
    {
        var world = BattleWorld.instance!;
        ref var data = ref world.battleData;
        var phase = match.currentPhase;
        if (phase == ERoundPhase.RP_BUILD_FORMATION || world.commandSystem.CheckRoundInValid(match.currentRound))
            ClearCurrentVideo(world);
        if (phase == ERoundPhase.RP_BATTLE)
            data.isInBattle = true;
        if (phase is ERoundPhase.RP_BATTLE or ERoundPhase.RP_PREPARE_BATTLE && !data.generateVideoState)
        {
            world.commandSystem.BeginBattle();
            world.cppCoreDefine!.RequestCurrentRoundReplayData(world.battleClientData.currentLockPlayer);
            data.generateVideoState = true;
        }
        var change = new PhaseChangeEvent { Phase = phase };
        data.batteEventQueue.DispatchPhaseChangeEvent(ref change);
    }

    static void OnSuspendLeftTimeChanged(int seconds)
    {
        if (UITopTipWindow.HasInstance)
            UITopTipWindow.Instance.SuspendLeftTimeUpdate(seconds);
        if (UIBattleMenu.HasInstance)
            UIBattleMenu.Instance.UpdatePauseStatusChange(MatchRules.Game.suspend);
    }

    static void OnPause(bool isPause, char who, int index)
    {
        if (UITopTipWindow.HasInstance)
            UITopTipWindow.Instance.SetGamePauseStatus(isPause, who, index);
        if (!UIBattleMenu.HasInstance)
            return;
        UIBattleMenu.Instance.UpdatePauseStatusChange(isPause);
        if (!isPause)
            UIBattleMenu.Hide();
    }

    /// <summary>Plays the fights to their end first, so that everything they have begun ends too.</summary>
    static void ClearCurrentVideo(BattleWorld world)
    {
        ref var data = ref world.battleData;
        if (data.isInBattle)
        {
            data.isForceBattleEnd = true;
            world.commandSystem.Update();
        }
        world.commandSystem.ClearVideo();
        data.generateVideoState = false;
        foreach (var player in world.cppCoreDefine!.playerList)
        {
            player.totalCharacters.Clear();
            player.battleAreaLogic.EndVideo();
        }
    }
}
