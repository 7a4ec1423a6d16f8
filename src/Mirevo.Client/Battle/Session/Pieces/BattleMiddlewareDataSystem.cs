/*
 * Keeps a map from player index to the entities of that player's pieces, which the queries by
 * player read. Each update files new pieces under their owner, takes out those whose Chess is
 * gone, updates the players at intervals and delivers the waiting events last, when the map is
 * current. AddToPlayerIndex marks a piece as filed, so that it is added only once.
 */
namespace Mirevo.Client.Battle;

/// <summary>
/// Knows the pieces of each player, for windows. Also delivers the events that wait in <see cref="BattleEventFilterMgr"/>, once per frame.
/// </summary>
[BattleSystem, NoAutoCreate, RunAlways, RunIn(typeof(BattleInfoChangedGroup)), RunAfter(typeof(BattleChessVisibleSystem))]
public sealed partial class BattleMiddlewareDataSystem : EntitySystem
{
    /// <summary>Seconds between two updates of the players.</summary>
    const float Interval = .3f;

    readonly Dictionary<int, List<Entity>> _playerChessMap = [];
    Query _loadingGroup, _deleteGroup, _performerGroup, _ownChessGroup;
    float _time;

    protected override void OnCreate()
    {
        _loadingGroup = Find().With<Chess, CPPPtr>().Without<AddToPlayerIndex>().Build();
        _deleteGroup = Find().With<AddToPlayerIndex>().Without<Chess>().Build();
        _performerGroup = Find().With<Position, AreaOwner, RefreshTrans, VisibleState>().Without<RemoveState>().Build();
        _ownChessGroup = Find().With<Position, AreaOwner, RefreshTrans, VisibleState>().Without<RemoveState, ForeastChess>().Build();
    }

    protected override void OnUpdate()
    {
        if (BattleWorld.s_isDispose || BattleWorld.instance?.cppCoreDefine is not { } context)
        {
            // Without a match the queries by player have to come up empty, not with entities of
            // the last one.
            _playerChessMap.Clear();
            return;
        }
        foreach (var entity in _loadingGroup.Each())
        {
            var owner = new ChessPresentation(Entities.Get<CPPPtr>(entity).cppPointer, false).info.owner_idx;
            CommonHelper.PushItemToMap(_playerChessMap, owner, entity);
            Entities.Add(entity, new AddToPlayerIndex { index = owner });
        }
        foreach (var entity in _deleteGroup.Each())
        {
            // The player comes from the marker, as this query doesn't promise that the piece still
            // has its CPPPtr. Taking the marker off keeps the entity out of the next pass.
            _playerChessMap.GetValueOrDefault(Entities.Get<AddToPlayerIndex>(entity).index)?.Remove(entity);
            Entities.Remove<AddToPlayerIndex>(entity);
        }
        _time += DeltaTime;
        if (_time >= Interval)
        {
            // The excess is dropped: at .25 seconds a frame the players are updated every second
            // frame, thus every .5 seconds.
            _time = 0;
            foreach (var player in context.playerList)
                player.OnUpdate();
        }
        if (BattleEventFilterMgr.HasInstance)
            BattleEventFilterMgr.Instance.Update();
    }
}
