namespace Mirevo.Client.Battle;

/// <summary>The same as <see cref="CreateSceneObjectExFromPool{T}"/> for objects that belong to no pool.</summary>
/// <inheritdoc/>
public sealed class CreateSceneObjectExSimple<T>(EntityManager entityManager, ForeachIter<T> begin)
    : CreateSceneObjectEx<T>(entityManager, begin)
{
    readonly List<(Node Node, T Data)> _poolNodes = [];

    public void Add(Node node, T userData) => _poolNodes.Add((node, userData));

    public void Run()
    {
        if (_poolNodes.Count == 0)
            return;
        foreach (var (node, data) in _poolNodes)
            PushArchetype(node, data);
        _poolNodes.Clear();
        Create();
    }
}
