namespace Mirevo.Client.Battle;

public sealed partial class CPPBridgeContextLogic
{
    /// <summary>Lets the players send their wishes. Those who only watch have none.</summary>
    public void InitClientPlayerController()
    {
        var info = BattleLogicHelper.CreateInfo!;
        if (info.IsWatch || info.TeamGroup == TEAMGROUP.TypeObserver)
            OnAllReady();
        else if (info.TeamGroup == TEAMGROUP.TypeReferee)
            CreateForReferees(info.RefereePlayerList.Count);
        else if (info.TeamGroup == TEAMGROUP.TypeCompetotpr)
            CreateForPlayers(info);
    }

    /// <summary>The match can begin, and does if there is no loading screen to wait for.</summary>
    internal static void OnAllReady()
    {
        BattleWorld.loadInfoProgressEvent?.Invoke(1, true, true);
        if (BattleLogicHelper.CreateInfo is { IsNoLoading: true } && UIBattleMirevoMode.HasInstance)
            UIBattleMirevoMode.Instance.StartGame();
    }

    void CreateForReferees(int count)
    {
        clientJudgmentControllers = new IClientCallbackJudgmentController[count];
        _judgeControllerSinker = new JudgmentControllerReadyCallback(0);
        JudgmentControllerReadyCallbackSinker.Connect(count, _judgeControllerSinker.swigCPtr);
        for (var i = 0; i < count; i++)
            clientCore.createJudgmentController(i, _judgeControllerSinker);
    }

    void CreateForPlayers(BattleCreateInfo info)
    {
        var count = info.PlayerList.Count;
        clientPlayerControllers = new IClientCallbackPlayerController[count];
        _controllerSinker = new ControllerReadyCallback(0);
        PlayerControllerReadyCallbackSinker.Connect(count, _controllerSinker.swigCPtr);
        var own = BattleWorld.instance!.battleClientData.selfPlayer;
        for (var i = 0; i < count; i++)
        {
            if (info.IsOffline || i == own)
                clientCore.createPlayerController(i, _controllerSinker);
            else
                clientCore.createSubPlayerController(i, _controllerSinker);
        }
    }
}
