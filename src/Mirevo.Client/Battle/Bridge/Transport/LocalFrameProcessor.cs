namespace Mirevo.Client.Battle;

/// <summary>Takes the battle core's messages to a server in the same process.</summary>
public sealed class LocalFrameProcessor : IFrameProcessor
{
    const int Seats = 8, Tokens = 100_000;

    ILocalServerCallback _sinker = new(0);

    public LocalFrameProcessor(BattleCreateInfo createInfo)
    {
        LocalServerSinker.Connect(_sinker.swigCPtr);
        var isGamble = createInfo.FobblesMode;
        using var money = new int_vec_local(isGamble ? Enumerable.Repeat(Tokens, Seats) : []);
        var cheats = createInfo.PvpMode != PVPMODE.NewPlayerGuide;
        localServer = isGamble
            ? BattleCPPHelper.CreateLocalServerFobbleMode(_sinker, createInfo.PlayerList.Count, createInfo.RefereePlayerList.Count,
                EMVGameMode.EGM_LuaMode, FobblesHelper.LuaTest, cheats, money, 0)
            : BattleCPPHelper.CreateLocalServer(_sinker, createInfo.PlayerList.Count, createInfo.RefereePlayerList.Count,
                createInfo.ClientMode, cheats, money, 1);
    }

    /// <summary>An empty handle if the server could not be made, which is reported.</summary>
    public ILocalServer localServer { get; private set; }

    public void OnProcess(nint dataRef)
    {
        if (localServer.swigCPtr != 0)
            LocalServerExporterNative.ILocalServer_onMessage(localServer.swigCPtr, dataRef);
    }

    public void Update()
    {
        if (localServer.swigCPtr != 0)
            localServer.update();
    }

    public void VisitPlayer(int destPlayerIndex) =>
        (BattleLogicHelper.HostPlayer ?? BattleLogicHelper.LockPlayer)?.battleAreaLogic.SelfChessPlayer?
        .ActionMoveType(CommandMoveChessPlayer.EMoveType.SwitchArea, new Vector2(destPlayerIndex, 0));

    public void MoveChessPlayer(Vector2 targetPosition, uint type) =>
        BattleLogicHelper.HostPlayer?.battleAreaLogic.SelfChessPlayer?.ActionMoveType((CommandMoveChessPlayer.EMoveType)type,
            targetPosition);

    public void Dispose()
    {
        if (localServer.swigCPtr != 0)
            LocalServerExporterModule.removeLocalServer(localServer);
        localServer = default;
        _sinker.Dispose();
    }
}
