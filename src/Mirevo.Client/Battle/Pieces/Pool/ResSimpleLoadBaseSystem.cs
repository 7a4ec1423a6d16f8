namespace Mirevo.Client.Battle;

/// <summary>For systems that need objects from pools, but no entities for them.</summary>
/// <typeparam name="T">Comes back with the object.</typeparam>
public abstract class ResSimpleLoadBaseSystem<T> : EntitySystem
{
    readonly List<LoadedKey> _loadedArray = [];
    readonly List<(Node, T)> _createCompleteArray = [];

    protected readonly record struct LoadedKey(string key, T userData);

    /// <summary>Ask in every update until the object is there.</summary>
    protected abstract void __OnRequestRes(List<LoadedKey> results);

    protected abstract void __OnCreateComplete(List<(Node, T)> resNodes);

    protected virtual void __OnEndCreate() { }

    protected override void OnUpdate()
    {
        _loadedArray.Clear();
        __OnRequestRes(_loadedArray);
        foreach (var (key, data) in _loadedArray)
        {
            var pooled = PoolResProcessor.AllocateNodeAsync(key).asset;
            if (pooled.node is not { } node)
                continue;
            node.GetOrAdd<PoolNodePerformer>().attachNode = pooled;
            _createCompleteArray.Add((node, data));
        }
        __OnCreateComplete(_createCompleteArray);
        _createCompleteArray.Clear();
        __OnEndCreate();
    }
}
