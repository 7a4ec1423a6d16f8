namespace Mirevo.Client.Economy;

/// <summary>Finds the figure that a model belongs to.</summary>
public static class CBaseObjectDict
{
    static readonly Dictionary<Node, CBaseObject> _objs = [];

    public static int GetobjCount => _objs.Count;

    public static IReadOnlyCollection<CBaseObject> All => _objs.Values;

    /// <exception cref="ArgumentException">The model belongs to another figure.</exception>
    public static void Add(Node model, CBaseObject obj)
    {
        if (!_objs.TryAdd(model, obj))
            throw new ArgumentException("[CBaseObjectDic]duplicate instance id");
    }

    public static void Remove(Node model) => _objs.Remove(model);

    public static CBaseObject? Get(Node model) => _objs.GetValueOrDefault(model);

    /// <summary>Returns the figure only if it represents a player.</summary>
    public static CRoleObject? GetRO(Node model) => Get(model) as CRoleObject;
}
