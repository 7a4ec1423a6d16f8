namespace Mirevo.Client.Battle;

/// <summary>Runs the match in each frame: its way to the server, the battle core, and what that tells the client.</summary>
/// <typeparam name="T">The way to the server for which the system is there.</typeparam>
public abstract class BattleClientSystem<T> : EntitySystem where T : IFrameProcessor
{
    const int NoRound = -1;

    /// <summary>The round for whose fights it is known who is visiting.</summary>
    int _lastRound = NoRound;

    protected override void OnUpdate()
    {
        if (BattleWorld.s_isDispose || BattleWorld.instance is not { cppCoreDefine: { frameProcessor: T } context } world)
            return;
        try
        {
            Run(world, context);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, "Match");
        }
    }

    void Run(BattleWorld world, CPPBridgeContextLogic context)
    {
        context.frameProcessor!.Update();
        if (context.clientCore.swigCPtr != 0)
            context.clientCore.update();
        if (context.presentationRoot.swigCPtr == 0)
            return;
        context.presentationRoot.update();
        foreach (var change in ChessPlayerBridge.s_ShareSlotsChangedEvents)
            ChessPlayerBridge.OnShareSlotChangedProcess(change);
        ChessPlayerBridge.s_ShareSlotsChangedEvents.Clear();
        FreshInvertMap(world, context);
    }

    /// <summary>Visitors see the fight from their own side.</summary>
    void FreshInvertMap(BattleWorld world, CPPBridgeContextLogic context)
    {
        var (phase, round) = (context.presentationRoot.currentPhase, context.presentationRoot.currentRound);
        var map = world.battleClientData.playerInvertMap;
        if (phase == ERoundPhase.RP_BUILD_FORMATION && _lastRound != NoRound)
        {
            _lastRound = NoRound;
            map.Clear();
            TurnCells(-1);
        }
        else if (phase == ERoundPhase.RP_BATTLE && (_lastRound != round || map.Count == 0)) // a match that was built anew knows nothing
        {
            _lastRound = round;
            map.Clear();
            for (var i = 0; i < context.playerList.Count; i++)
                map[i] = !context.playerList[i].playerCPPCore.isCurrentHome;
            TurnCells(world.battleClientData.currentLockPlayer);
        }
    }

    /// <param name="player">Whose side is in front; -1 for the usual one.</param>
    static void TurnCells(int player)
    {
        if (SceneTemplatesArea.HasInstance)
            SceneTemplatesArea.Instance.RebuildAreaCollider(player);
    }
}
