namespace Mirevo.Client.Battle;

public sealed partial class BattleCommandSystem
{
    /// <summary>Takes in the fight on a player's board. If it began some time ago, it is played to its present moment at once.</summary>
    /// <param name="buff">What the server has sent of it.</param>
    public void GeneratePlayerVideo(int round, int index, nint buff)
    {
        if (BattleLogicHelper.Context.currentPhase is not (ERoundPhase.RP_PREPARE_BATTLE or ERoundPhase.RP_BATTLE
            or ERoundPhase.RP_AFTER_BATTLE)
            || BattleLogicHelper.GetPlayer((uint)index) is not { } player)
            return;
        var area = player.battleAreaLogic;
        if (area.videoPlayer.swigCPtr != 0)
        {
            if (area.CheckVideoRound(round))
                return;
            area.EndVideo();
            player.totalCharacters.Clear();
        }
        _videoPlayerNodes.RemoveAll(node => node.playerIndex == index);
        if (player.playerCPPCore.is_dead)
            return;
        area.CreateVideoPlayer(buff, round);
        if (area.videoPlayer.swigCPtr == 0)
            return;
        player.CacheData.ChessmanStatDict.Clear();
        player.CacheData.SufferedStatDict.Clear();
        _videoPlayerNodes.Add(new(round, index, false));
        CatchUp(_videoPlayerNodes.Count - 1, index);
    }

    /// <summary>The survivors cheer.</summary>
    void PostPlayAnimation(int index)
    {
        var player = BattleLogicHelper.PlayerList[index];
        foreach (var fighter in player.totalCharacters)
            if (Entities.Has<AnimationId>(fighter) && !Entities.Has<RemoveState>(fighter))
                BattleCharacterBridge.SetAction(fighter, AnimationId.Action.VICTORY);
        if (BattleLogicHelper.Context.currentPhase != ERoundPhase.RP_GAME_OVER)
            return;
        var result = new BattleResultEvent { Round = BattleLogicHelper.Context.currentRound, PlayerPresenter = player.playerCPPCore };
        BattleLogicHelper.EventQueue.DispatchBattleResultEvent(ref result);
    }

    void CatchUp(int node, int player)
    {
        if (_currentFrame == 0)
            return;
        IsCatchingUp = true;
        try
        {
            for (var i = 0; i < _currentFrame && !_videoPlayerNodes[node].isPlayComplete; i++)
            {
                Advance(node);
                _skillCDSystem.AddPlayerCheckJob(player, BattleContextData.LOGIC_ELAPSE);
                ChuanZhangChuanMoveSystem.s_instance?.AddPlayerCheck(player, BattleContextData.LOGIC_ELAPSE);
            }
        }
        finally
        {
            IsCatchingUp = false;
        }
        BattleBuffBridge.ShowEffects(player);
    }
}
