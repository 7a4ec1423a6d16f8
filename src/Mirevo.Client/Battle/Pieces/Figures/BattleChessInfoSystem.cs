namespace Mirevo.Client.Battle;

/// <summary>Gives everything that is shown as a figure its figure.</summary>
[BattleSystem]
[NoAutoCreate]
[RunIn(typeof(BattleResControlGroup))]
[RunAfter(typeof(BattleAreaPerformerVisbleSystem))]
[RunBefore(typeof(BattleAreaPerfomerClearSystem))]
public sealed class BattleChessInfoSystem : EntitySystem
{
    Query _loading = null!;
    BattleResControlEndOfFrame _commands = null!;
    CreateSceneObjectExFromPool<Entity> _createNodes = null!;

    protected override void OnCreate()
    {
        _loading = Find().With<VisibleState, CharacterPerformerType, CurrentModelPath>().Without<SinglePerformerData>().Build();
        _commands = World.GetOrCreate<BattleResControlEndOfFrame>();
        _createNodes = new(Entities, Begin);
    }

    protected override void OnUpdate()
    {
        foreach (var entity in _loading.Each())
        {
            if (Entities.Get<CurrentModelPath>(entity).resPath is not (> 0 and var path))
                continue;
            var pooled = PoolResProcessor.AllocateNodeAsync(StringMap.Instance.GetValue(path)).asset;
            if (pooled.node is not { } node)
                continue;
            node.GetOrAdd<CharacterPerformer>();
            _createNodes.Add(pooled, entity);
        }
        _createNodes.Run();
    }

    void Begin(ref Entity model, ref Entity shown)
    {
        var node = Entities.GetObject<Node>(model)!;
        if (node.Get<RoleEntityPerformer>() is { } figure)
            figure.ComputeCurrentScale(StarOf(shown));
        _commands.AddComponentData(model, new AreaPerformerData { attachEntity = shown }, false);
        _commands.AddComponentData(model, new LocalScale { localScale = node.LocalScale }, false);
        _commands.AddComponent<ChessModelData>(model, false);
        _commands.AddComponentData(shown, new SinglePerformerData { model = model }, false);
    }

    int StarOf(Entity shown) => BattleCharacterConfigManager.TryGetRowOf(shown, Entities, out var row) ? row.star : 1;
}
