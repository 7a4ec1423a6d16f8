namespace Mirevo.Client.Battle;

/// <summary>Gives every item that lies on a watched board something to see and to press.</summary>
[BattleSystem]
[NoAutoCreate]
[RunIn(typeof(BattleResControlGroup))]
[RunAfter(typeof(BattleAreaPerformerVisbleSystem))]
[RunBefore(typeof(BattleAreaPerfomerClearSystem))]
public sealed class BattleGroundItemResSystem : EntitySystem
{
    Query _loading = null!;
    BattleResControlEndOfFrame _commands = null!;
    CreateSceneObjectExFromPool<Entity> _createNodes = null!;

    protected override void OnCreate()
    {
        _loading = Find().With<VisibleState, Handle, ConfigIndex>().Without<SinglePerformerData, RemoveState>().Build();
        _commands = World.GetOrCreate<BattleResControlEndOfFrame>();
        _createNodes = new(Entities, Begin);
    }

    protected override void OnUpdate()
    {
        var template = BattleConfig.Instance.GroupEquipmentRes;
        if (string.IsNullOrEmpty(template))
            return;
        foreach (var item in _loading.Each())
        {
            var pooled = PoolResProcessor.AllocateNodeAsync(template).asset;
            if (pooled.node is not { } node)
                continue;
            node.GetOrAdd<EquipmentCollider>();
            _createNodes.Add(pooled, item);
        }
        _createNodes.Run();
    }

    void Begin(ref Entity model, ref Entity item)
    {
        var (node, row) = (Entities.GetObject<Node>(model)!, Entities.Get<ConfigIndex>(item).configIndex);
        node.Get<EquipmentCollider>()!.RefreshData(Entities.Get<Handle>(item).handle, row);
        node.Get<GroundItem>()?.Show(row);
        _commands.AddComponentData(model, new AreaPerformerData { attachEntity = item }, false);
        _commands.AddComponentData(item, new SinglePerformerData { model = model }, false);
    }
}
