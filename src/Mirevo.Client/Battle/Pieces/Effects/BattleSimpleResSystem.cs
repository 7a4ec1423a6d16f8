/*
 * Takes a node from the pool for each OtherResPath of a visible owner, but only when all of them
 * are loaded. Run then leads to Begin, which ties each node to its owner. LoadComplete marks an
 * owner as served and is removed when the owner is no longer visible, so the resources come back
 * with it.
 */
namespace Mirevo.Client.Battle;

/// <summary>Shows what else belongs to an entity, all of it at once.</summary>
[BattleSystem]
[NoAutoCreate]
[RunIn(typeof(BattleResControlGroup))]
[RunAfter(typeof(BattleAreaPerformerVisbleSystem))]
[RunBefore(typeof(BattleAreaPerfomerClearSystem))]
public sealed class BattleSimpleResSystem : EntitySystem
{
    /// <summary>
    /// Shared by all owners to save allocations, so it must be cleared before each one.
    /// </summary>
    readonly List<string> _copyPath = [];
    Query _loadingGroup = null!, _deleteGroup = null!;
    CreateSceneObjectExFromPool<Entity> _createAction = null!;
    BattleResControlEndOfFrame _commands = null!;

    struct LoadComplete : IEntityData;

    protected override void OnCreate()
    {
        _loadingGroup = Find().With<VisibleState, OtherResPath>().Without<LoadComplete>().Build();
        _deleteGroup = Find().With<LoadComplete>().Without<VisibleState>().Build();
        _createAction = new(Entities, Begin);
        _commands = World.GetOrCreate<BattleResControlEndOfFrame>();
    }

    protected override void OnUpdate()
    {
        if (!_deleteGroup.IsEmpty)
            Entities.Remove<LoadComplete>(_deleteGroup);
        foreach (var owner in _loadingGroup.Each())
        {
            _copyPath.Clear();
            foreach (var other in Entities.Buffer<OtherResPath>(owner))
                _copyPath.Add(StringMap.Instance.GetValue(other.resPath));
            // With three paths of which two are ready, none is taken and the owner waits for the
            // next update. An empty buffer passes, and the owner is marked with nothing to show.
            if (!_copyPath.TrueForAll(PoolResProcessor.CheckComplete))
                continue;
            foreach (var path in _copyPath)
                if (PoolResProcessor.AllocateNodeAsync(path).asset is { node: not null } pooled)
                    _createAction.Add(pooled, owner);
            // One mark covers all paths of the owner, so it is set after the last of them is
            // queued.
            _commands.AddComponent<LoadComplete>(owner, false);
        }
        _createAction.Run();
    }

    void Begin(ref Entity made, ref Entity owner) =>
        _commands.AddComponentData(made, new AreaPerformerData { attachEntity = owner }, false);
}
