namespace Mirevo.Client.Battle;

/// <summary>A match as the battle core has it: the core itself, the way to its server, and the players.</summary>
public sealed partial class CPPBridgeContextLogic
{
    DataCallback _dataSinker;
    PresentationCreator _creatorSinker;
    ControllerReadyCallback _controllerSinker;
    JudgmentControllerReadyCallback _judgeControllerSinker;
    GamePresentation _presentationRoot;

    /// <summary>An empty handle before the match exists in the core.</summary>
    public IClientCallback clientCore { get; private set; }

    /// <summary>Round, phase and clocks. An empty handle until the core knows the match.</summary>
    public GamePresentation presentationRoot => _presentationRoot;

    /// <summary>Send the wishes of the players, by their numbers.</summary>
    public IClientCallbackPlayerController[]? clientPlayerControllers { get; set; }

    public IClientCallbackJudgmentController[] clientJudgmentControllers { get; set; } = [];

    public IFrameProcessor? frameProcessor { get; set; }

    /// <summary>By their numbers.</summary>
    public List<ChessPlayerBridge> playerList { get; private set; } = [];

    public List<BattleTeam> teamList { get; } = [];

    /// <summary>All players are there.</summary>
    public bool isChessPlayerInitOver { get; private set; }

    /// <summary>The boards that are shown, a bit for each player.</summary>
    public int visibleFlag { get; set; }

    /// <summary>Null until the match exists in the core.</summary>
    public HostAndGuestSwitchEffectPerformer? HostAndGuestSwitchController { get; private set; }

    public void CreateFrameProcessor(BattleCreateInfo creatInfo) => frameProcessor = creatInfo.FrameProcessor;

    public void SetNetFrameProcessor(NetFrameProcessor netProcessor) => frameProcessor ??= netProcessor;

    public void CreateClientCore(ulong gameIndex)
    {
        _dataSinker = new DataCallback(0);
        GameClientDataCallbackSinker.Connect(_dataSinker.swigCPtr);
        DebugLogger.LogError("CreateClientCore: " + gameIndex);
        MatchRules.Core = clientCore = MVClientExporterModule.createClientCallback((int)gameIndex, _dataSinker);
    }

    /// <summary>The core knows the match: creates its players and pieces.</summary>
    public void CreatePresentationBridge()
    {
        _creatorSinker = new PresentationCreator(0);
        PresentationCreatorSinker.Connect(_creatorSinker.swigCPtr);
        _presentationRoot = GamePresentationSinker.CreateGamePresentation();
        _presentationRoot.setTarget(clientCore.GetGameData(), _creatorSinker);

        BattleWorld.instance!.isEnableCullGroup = _presentationRoot.gameMode == EMVGameMode.EGM_Double;
        JoinFight(BattleWorld.instance.battleClientData.currentLockPlayer);
        HostAndGuestSwitchController = new HostAndGuestSwitchEffectPerformer();
    }

    public BattleTeam? GetTeam(uint campId) => teamList.Find(team => team.CampId == campId);

    public void SetBattleTeam(ChessPlayerBridge player)
    {
        var team = GetTeam(player.CampId);
        if (team is null)
            teamList.Add(team = new BattleTeam(player.CampId));
        team.PlayerList.Add(player);
        player.Team = team;
    }

    /// <summary>Called for each player. After the last one the match can be used.</summary>
    public void OnOneChessPlayerInitOver()
    {
        isChessPlayerInitOver = playerList.TrueForAll(player => player.IsInitOver);
        if (!isChessPlayerInitOver)
            return;
        playerList = [.. playerList.OrderBy(player => player.ID)];
        BattleLogicHelper.Init();
        BattleWorld.loadInfoProgressEvent?.Invoke(.3f, false, false);
        BattleWorld.instance!.battleClientData.CreateOffsetMap();
        foreach (var player in playerList)
            player.Install();
    }

    /// <summary>Asks for the fights of a player and the team mates.</summary>
    public void RequestCurrentRoundReplayData(int playerIndex)
    {
        if (clientCore.swigCPtr == 0 || playerList.ElementAtOrDefault(playerIndex)?.Team is not { } team)
            return;
        foreach (var member in team.PlayerList)
            if (!member.playerCPPCore.is_dead)
                clientCore.RequestReplayData(_presentationRoot.currentRound, (int)member.ID);
    }

    /// <param name="isDispatch">Tells the board itself.</param>
    public void SetAreaVisible(int index, bool visible, bool isDispatch)
    {
        visibleFlag = visible ? visibleFlag | 1 << index : visibleFlag & ~(1 << index);
        BattleWorld.instance!.visibleSystem.AddDirtyScene(index);
        if (!isDispatch)
            return;
        var change = new AreaVisibleEvent { PlayerId = (uint)index, IsVisible = visible };
        BattleLogicHelper.EventQueue.DispatchAreaVisibleEvent(ref change);
    }

    public bool GetAreaVisible(int index) => (visibleFlag & 1 << index) != 0;

    /// <summary>Ends the way to the server. Comes first.</summary>
    public void DisposeProcessor()
    {
        frameProcessor?.Dispose();
        frameProcessor = null;
    }

    /// <summary>Ends the match in the core. The players and pieces still hear of it.</summary>
    public void Dispose()
    {
        _presentationRoot.Dispose();
        _creatorSinker.Dispose();
        if (clientCore.swigCPtr != 0)
            MVClientExporterModule.removClientCallback(clientCore);
        MatchRules.Core = clientCore = default;
        _dataSinker.Dispose();
        _controllerSinker.Dispose();
        _judgeControllerSinker.Dispose();
        clientPlayerControllers = null;
        clientJudgmentControllers = [];
    }

    /// <summary>Somebody who comes in the midst of a fight, or just before it, sees it at its present moment.</summary>
    void JoinFight(int player)
    {
        var (phase, passed) = (_presentationRoot.currentPhase, _presentationRoot.round_last_time);
        if (playerList[player].playerCPPCore.is_dead || phase is not (ERoundPhase.RP_PREPARE_BATTLE or ERoundPhase.RP_BATTLE) || passed < 0)
            return;
        var world = BattleWorld.instance!;
        world.battleData.generateVideoState = true; // when the fight begins, it must not be asked for again
        world.battleData.isInBattle = phase == ERoundPhase.RP_BATTLE;
        if (world.battleData.isInBattle)
            world.commandSystem.ProcessLastRunTime(passed);
        else
            world.commandSystem.BeginBattle();
        RequestCurrentRoundReplayData(player);
    }
}
