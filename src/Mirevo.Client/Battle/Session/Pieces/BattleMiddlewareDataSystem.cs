namespace Mirevo.Client.Battle;

/// <summary>
/// Knows the pieces of each player, for windows. Also delivers the events that wait in <see cref="BattleEventFilterMgr"/>, once per frame.
/// </summary>
[BattleSystem, NoAutoCreate, RunAlways, RunIn(typeof(BattleInfoChangedGroup)), RunAfter(typeof(BattleChessVisibleSystem))]
public sealed partial class BattleMiddlewareDataSystem : EntitySystem
{
    /// <summary>Seconds between two updates of the players.</summary>
    const float Interval = .3f;

    readonly Dictionary<int, List<Entity>> __playerChessMap = [];
    Query __loadingGroup, __deleteGroup, __performerGroup, __ownChessGroup;
    float __time;

    protected override void OnCreate()
    {
        __loadingGroup = Find().With<Chess, CPPPtr>().Without<AddToPlayerIndex>().Build();
        __deleteGroup = Find().With<AddToPlayerIndex>().Without<Chess>().Build();
        __performerGroup = Find().With<Position, AreaOwner, RefreshTrans, VisibleState>().Without<RemoveState>().Build();
        __ownChessGroup = Find().With<Position, AreaOwner, RefreshTrans, VisibleState>().Without<RemoveState, ForeastChess>().Build();
    }

    protected override void OnUpdate()
    {
        if (BattleWorld.s_isDispose || BattleWorld.instance?.cppCoreDefine is not { } context)
        {
            __playerChessMap.Clear();
            return;
        }
        foreach (var entity in __loadingGroup.Each())
        {
            var owner = new ChessPresentation(Entities.Get<CPPPtr>(entity).cppPointer, false).info.owner_idx;
            CommonHelper.PushItemToMap(__playerChessMap, owner, entity);
            Entities.Add(entity, new AddToPlayerIndex { index = owner });
        }
        foreach (var entity in __deleteGroup.Each())
        {
            __playerChessMap.GetValueOrDefault(Entities.Get<AddToPlayerIndex>(entity).index)?.Remove(entity);
            Entities.Remove<AddToPlayerIndex>(entity);
        }
        __time += DeltaTime;
        if (__time >= Interval)
        {
            __time = 0;
            foreach (var player in context.playerList)
                player.OnUpdate();
        }
        if (BattleEventFilterMgr.HasInstance)
            BattleEventFilterMgr.Instance.Update();
    }
}
