namespace Mirevo.Client.Battle;

/// <summary>Base for systems whose entities ask for objects from pools and are told when they are there.</summary>
[RunAlways]
public abstract class BattlePoolResAllocateSystem : EntitySystem
{
    readonly ArrayHash<LoadingCompleteNode> _loadedNodes = new(256);
    readonly List<(Entity Entity, ResKeyData Key)> _added = [];
    readonly List<Entity> _removed = [];
    Query _loading = null!;
    CreateSceneObjectExFromPool<(Entity, ulong)> _createNodes = null!;

    /// <returns>For <see cref="ResKeyData.processorHandle"/>.</returns>
    public ulong Register(ILoadingComplete processor) => _loadedNodes.AddItem(new(processor));

    /// <summary>What it still waits for is forgotten.</summary>
    public void UnRegister(ulong handle) => _loadedNodes.RemoveItem(handle, true);

    public void PushLoadedRes(Entity entity, ResKeyData keyData) => _added.Add((entity, keyData));

    /// <summary>It doesn't want the object any more.</summary>
    public void PushRemoveLoadedRes(Entity entity)
    {
        if (_added.RemoveAll(request => request.Entity == entity) == 0)
            _removed.Add(entity);
    }

    protected override void OnCreate()
    {
        _loading = Find().With<ResKeyData>().Build();
        _createNodes = new(Entities, Tell);
    }

    protected override void OnUpdate()
    {
        foreach (var entity in _removed)
            Entities.Remove<ResKeyData>(entity); // first: who has got an object may have asked for the next one
        _removed.Clear();
        foreach (var (entity, key) in _added)
            Entities.Add(entity, key);
        _added.Clear();
        foreach (var entity in _loading.Each())
            Load(entity, Entities.Get<ResKeyData>(entity));
        _createNodes.Run();
    }

    void Load(Entity entity, ResKeyData wanted)
    {
        if (!_loadedNodes.Exists(wanted.processorHandle))
        {
            _removed.Add(entity);
            return;
        }
        var pooled = PoolResProcessor.AllocateNodeAsync(StringMap.Instance.GetValue(wanted.resKey)).asset;
        if (pooled.node is not { } node)
            return;
        _removed.Add(entity);
        _loadedNodes[wanted.processorHandle].node.OnLoadComplete(node);
        _createNodes.Add(pooled, (entity, wanted.processorHandle));
    }

    void Tell(ref Entity made, ref (Entity Wanted, ulong Processor) request) =>
        _loadedNodes[request.Processor].node.OnCreateComplete(made, request.Wanted);
}
