/*
 * Keeps a sphere in a CullGroup for each figure or bar and switches its animator and renderers
 * when the group reports a change. The sphere's number, the place in _groupEntites and
 * CullState.index must always agree; Add and Remove keep them so. Each update first drops entities
 * that have lost their Node, then adds new ones up to a limit, then moves the spheres to their
 * nodes. Nothing of this happens while culling is off or there is no camera.
 */
namespace Mirevo.Client.Battle;

/// <summary>Figures and bars that the camera doesn't see are neither moved nor drawn.</summary>
[NoAutoCreate]
public sealed class BattleCullGroupSystem : EntitySystem
{
    const float Radius = 1.5f;

    readonly List<EntityNode> _groupEntites = [];
    Query _createGroup = null!, _runningGroup = null!, _destroyGroup = null!;
    CullGroup? _cullGroup;

    /// <summary>The battle's own by default.</summary>
    public Camera? targetCamera { get; set; }

    /// <summary>By number of the sphere.</summary>
    readonly record struct EntityNode(Entity targetEntity, Node node, Animator? animator, SceneObjectEntityEx? entityCom);

    /// <summary>
    /// Stays on an entity whose Node is gone, which is how _destroyGroup finds it and Remove still
    /// learns the number.
    /// </summary>
    struct CullState : IStateData
    {
        public int index;
    }

    protected override void OnCreate()
    {
        _createGroup = Find().With<Node>().Any<AreaPerformerData, ChessCharacterHPSpritePerformer>().Without<CullState>().Build();
        _runningGroup = Find().With<CullState, Node>().Build();
        _destroyGroup = Find().With<CullState>().Without<Node>().Build();
    }

    protected override void OnUpdate()
    {
        if (BattleWorld.instance is not { isEnableCullGroup: true })
            return;
        if (targetCamera is null or { IsDestroyed: true })
            targetCamera = BattleCamera.HasInstance ? BattleCamera.Instance.Cam : null;
        if (targetCamera == null)
            return;
        // Made only once there is a camera, so OnDestroy may find none.
        if (_cullGroup == null)
            (_cullGroup = new CullGroup()).Changed += OnStateChanged;
        _cullGroup.Camera = targetCamera;
        // Comes before adding, so that freed places count at once: with a limit of 100 and 100
        // entries, 2 removals let 2 new ones in.
        foreach (var entity in _destroyGroup.Each())
            Remove(entity);
        // Those over the limit get no CullState, so they stay in _createGroup and are tried again
        // in each update.
        var limit = Entities.Singleton<GlobalCullConfig>().maxCount;
        foreach (var entity in _createGroup.Each())
            if (_groupEntites.Count < limit)
                Add(entity); // the others are always drawn
        foreach (var chunk in _runningGroup)
            foreach (var state in chunk.Read<CullState>())
                _cullGroup.Move(state.index, _groupEntites[state.index].node.Position);
    }

    protected override void OnDestroy() => _cullGroup?.Dispose();

    void Add(Entity entity)
    {
        var node = Entities.GetObject<Node>(entity)!;
        // The group must give the new sphere the number that the entry gets in the list, so both
        // have to grow together, once for each entity.
        Entities.Add(entity, new CullState { index = _cullGroup!.Add(node.Position, Radius) });
        _groupEntites.Add(new EntityNode(entity, node, node.Get<Animator>(), node.Get<SceneObjectEntityEx>()));
        SetNodeShow(_groupEntites[^1], false); // until the camera has looked
    }

    /// <summary>The last one takes its number.</summary>
    void Remove(Entity entity)
    {
        var index = Entities.Get<CullState>(entity).index;
        Entities.Remove<CullState>(entity);
        SetNodeShow(_groupEntites[index], true); // its object may be used again elsewhere
        _cullGroup!.RemoveBySwap(index);
        var last = _groupEntites[^1];
        // With A, B, C at 0, 1, 2, removing A puts C at 0, just as RemoveBySwap does with the
        // spheres.
        _groupEntites[index] = last;
        _groupEntites.RemoveAt(_groupEntites.Count - 1);
        // C's own CullState must now say 0 instead of 2. If the removed one was itself the last,
        // there is nothing to correct, and its CullState is already gone.
        if (last.targetEntity != entity)
            Entities.Write<CullState>(last.targetEntity).index = index;
    }

    void OnStateChanged(int index, bool isVisible) => SetNodeShow(_groupEntites[index], isVisible);

    /// <summary>What the fight itself hides stays hidden.</summary>
    void SetNodeShow(in EntityNode shown, bool isVisible)
    {
        // The node may be destroyed before Remove gets to its entry.
        if (shown.node.IsDestroyed)
            return;
        // Comes before the check of ShowState, so a figure in view that the fight hides is still
        // animated, only not drawn.
        if (shown.animator != null)
            shown.animator.Enabled = isVisible;
        // Only showing is held back; hiding goes through whatever ShowState says. An entity
        // without AreaPerformerData, or whose attachEntity has no ShowState, follows the camera
        // alone.
        if (isVisible && Entities.TryGet<AreaPerformerData>(shown.targetEntity, out var performer)
            && Entities.TryGet<ShowState>(performer.attachEntity, out var state) && !state.isShow)
            return;
        if (shown.entityCom == null)
            return;
        foreach (var renderer in shown.entityCom.renderers)
            if (renderer is { IsDestroyed: false })
                renderer.Enabled = isVisible;
    }
}
