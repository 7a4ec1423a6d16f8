namespace Mirevo.Client.Battle;

/// <summary>A player's board: where it is, whether it is shown, the avatars beside it, and the fight on it.</summary>
public sealed partial class CPPBridgeAreaLogic : IEventHandler<AreaVisibleEvent>
{
    /// <summary>Between the boards of team mates, which lie side by side.</summary>
    const float Distance = 11;

    readonly ChessPlayerBridge _player;
    object? _areaVisibleHandler;
    Node _artRoot;

    public CPPBridgeAreaLogic(ChessPlayerBridge playerBridge)
    {
        _player = playerBridge;
        _factorySinker = new BattleFactorySinker(playerBridge);
    }

    public uint ID => _player.ID;

    public uint CampId => _player.CampId;

    /// <summary>Number of the player against whom this one fights.</summary>
    public uint EnemyId => (uint)_player.playerCPPCore.current_enemy;

    /// <summary>In matches in pairs, whether it is the left board of the two.</summary>
    public bool isLeft { get; private set; }

    public bool Visible { get; private set; }

    /// <summary>Carries the avatars.</summary>
    public Node ChessPlayerRoot { get; private set; }

    /// <summary>Carries effects and everything else that is only seen with the board.</summary>
    public Node ArtRoot => _artRoot;

    /// <summary>The middle of the board in the scene.</summary>
    public Vector3 AreaOffsetPos { get; private set; }

    public void Install()
    {
        var world = BattleWorld.instance!;
        _artRoot = new Node("AreaRoot_" + ID, world.worldObject.Node);
        ChessPlayerRoot = new Node("PlayerRoot_" + ID, world.worldObject.Node);
        AreaOffsetPos = GetCampAreaPos();
        _artRoot.LocalPosition = ChessPlayerRoot.LocalPosition = AreaOffsetPos;
        world.battleClientData.sceneOffsetMap.TryAdd((int)ID, AreaOffsetPos);
        isLeft = AreaOffsetPos.Length() <= .001f;
        AddChessPlayer(ID);
        _areaVisibleHandler = world.battleData.batteEventQueue.AddAreaVisibleEventHandler(this);
    }

    public void OnProcess(ref AreaVisibleEvent eventData)
    {
        if (eventData.PlayerId != ID)
            return;
        Visible = eventData.IsVisible;
        _artRoot.SetActive(Visible);
        FreshVisitors();
        foreach (var avatar in ChessPlayers)
            avatar.OnAreaVisibleChange(Visible);
    }

    /// <summary>The opponent's avatar is there during the fight.</summary>
    public void OnAreaStateChange(ERoundPhase phase)
    {
        if (phase == ERoundPhase.RP_BATTLE)
            AddEnemyChessPlayer(EnemyId);
        else if (phase == ERoundPhase.RP_AFTER_BATTLE)
            RemoveChessPlayer(EnemyId);
        foreach (var visitor in OtherAreaChessPlayers)
            visitor?.OnAreaStateChange(phase);
        foreach (var avatar in ChessPlayers)
            avatar.OnAreaStateChange(phase);
    }

    public void Dispose()
    {
        CloseVideoPlayer();
        _factorySinker.Dispose();
        foreach (var avatar in ChessPlayers)
            avatar.Uninitizlie();
        foreach (var visitor in OtherAreaChessPlayers)
            visitor?.Uninitizlie();
        ChessPlayers.Clear();
        Array.Clear(OtherAreaChessPlayers);
        BattleEventQueue.Remove<AreaVisibleEvent>(_areaVisibleHandler);
        _areaVisibleHandler = null;
    }

    /// <summary>The local player's board is on the left, and the avatars of the pair stand outside.</summary>
    Vector3 GetCampAreaPos()
    {
        var place = _player.TeamIndex;
        if (place < 0)
            return default;
        var host = BattleLogicHelper.HostPlayer ?? BattleLogicHelper.LockPlayer;
        if (host is null || BattleLogicHelper.CreateInfo!.Mode != BattleMode.MirevoTeam || host.CampId != CampId)
            return new Vector3(Distance * place, 0, 0);
        var isHost = host.ID == ID;
        if (isHost == (place % 2 == 1))
            ChessPlayerRoot.LocalScale = new Vector3(-1, 1, 1);
        return new Vector3(isHost ? 0 : Distance, 0, 0);
    }
}
