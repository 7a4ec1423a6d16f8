namespace Mirevo.Client.Battle;

/// <summary>
/// Shows everybody the next opponent while building: creeps always, players once only two are left, or two pairs. The ghosts stand on
/// the far half of the own board and follow what they show.
/// </summary>
[BattleSystem]
[NoAutoCreate]
[RunAlways]
[RunIn(typeof(BattleInfoChangedGroup))]
[RunAfter(typeof(BattleChessVisibleSystem))]
public sealed partial class BattleForecastEnemySystem : EntitySystem
{
    const int LastCell = 7, MostPlayers = 2, MostInPairs = 4;

    readonly List<int> _enemies = [];
    Query _pieces = null!, _ghosts = null!, _remains = null!;
    bool _isCreepShown;

    public static bool NoNeedShowForcastChess()
    {
        var alive = 0;
        foreach (var player in BattleLogicHelper.PlayerList)
            alive += player.playerCPPCore.is_dead ? 0 : 1;
        return alive > (BattleLogicHelper.Context.gameMode == EMVGameMode.EGM_Double ? MostInPairs : MostPlayers);
    }

    protected override void OnCreate()
    {
        _pieces = Find().With<ChessForecastData, ChessPerformer, RefreshTrans, AreaOwner>().Build();
        _ghosts = Find().With<ForeastChess>().Build();
        _remains = Find().With<ChessForecastData>().Without<ChessPerformer>().Build();
        CreateGhostType();
    }

    protected override void OnUpdate()
    {
        if (!_remains.IsEmpty)
            EndRemains();
        if (BattleWorld.s_isDispose || BattleWorld.instance == null || BattleLogicHelper.Context is not { swigCPtr: not 0 } match)
            Clear();
        else if (match.is_creep_round)
            ForecastCreeps(match);
        else if (match.currentPhase != ERoundPhase.RP_BUILD_FORMATION)
            Clear();
        else if (_enemies.Count > 0 || !NoNeedShowForcastChess())
            ForecastPlayers();
    }

    void ForecastCreeps(in GamePresentation match)
    {
        if (match.currentPhase != ERoundPhase.RP_BUILD_FORMATION)
            Clear();
        else if (!_isCreepShown && match.creeps is { Count: > 0 } creeps)
        {
            Clear();
            _isCreepShown = true;
            foreach (var player in BattleLogicHelper.PlayerList)
                if (!player.playerCPPCore.is_dead)
                    foreach (var creep in creeps)
                        CreateCreep((int)player.ID, (int)creep.id, new Vector3(creep.x, 0, creep.y));
        }
    }

    /// <summary>Who meets whom is settled when the phase begins.</summary>
    void ForecastPlayers()
    {
        if (_isCreepShown)
            Clear();
        if (_enemies.Count == 0)
            foreach (var player in BattleLogicHelper.PlayerList)
                _enemies.Add(player.playerCPPCore.is_dead ? -1 : player.playerCPPCore.current_enemy);
        foreach (var piece in _pieces.Each())
        {
            var isOnBoard = Entities.Get<RefreshTrans>(piece).type == RefreshTrans.Type.SCENE_GRID;
            if (isOnBoard == Entities.Buffer<ChessForecastData>(piece).Count > 0)
                continue;
            if (!isOnBoard)
                EndGhostsOf(piece);
            else
            {
                var owner = Entities.Get<AreaOwner>(piece).index;
                for (var viewer = 0; viewer < _enemies.Count; viewer++)
                    if (_enemies[viewer] == owner)
                        CreateGhost(piece, viewer);
            }
        }
        Follow();
    }

    void Follow()
    {
        var places = Entities.Lookup<Position>();
        foreach (var chunk in _ghosts)
        {
            var own = chunk.Write<Position>();
            var shown = chunk.Read<ForeastChess>();
            for (var i = 0; i < own.Length; i++)
                if (places.TryGet(shown[i].attachChessEntity, out var place))
                    own[i] = place with { position = Mirrored(place.position) };
        }
    }

    static Vector3 Mirrored(Vector3 cell) => new(LastCell - cell.X, 0, LastCell - cell.Z);

    void Clear()
    {
        _enemies.Clear();
        _isCreepShown = false;
        if (_ghosts.IsEmpty)
            return;
        Entities.Destroy(_ghosts);
        foreach (var piece in _pieces.Each())
            Entities.Buffer<ChessForecastData>(piece).Clear();
    }

    void EndGhostsOf(Entity piece)
    {
        using var ended = new RawList<Entity>(Lifetime.Job);
        foreach (var ghost in Entities.Buffer<ChessForecastData>(piece))
            ended.Add(ghost.forecastEntity);
        Entities.Buffer<ChessForecastData>(piece).Clear();
        Entities.Destroy(ended);
    }

    /// <summary>A piece that has ended keeps its row until its ghosts are gone.</summary>
    void EndRemains()
    {
        foreach (var piece in _remains.Each())
        {
            EndGhostsOf(piece);
            Entities.Remove<ChessForecastData>(piece);
        }
    }
}
