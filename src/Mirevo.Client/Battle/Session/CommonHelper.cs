namespace Mirevo.Client.Battle;

/// <summary>Small things that the parts of a match share.</summary>
public static class CommonHelper
{
    static readonly HashSet<string> _blockPlayerList = [];

    /// <summary>The first node of this name at or below a node.</summary>
    public static Node? FindRecurveChild(Node transform, string name)
    {
        if (transform.Name == name)
            return transform;
        for (var i = 0; i < transform.ChildCount; i++)
            if (FindRecurveChild(transform.Child(i), name) is { } found)
                return found;
        return null;
    }

    /// <summary>Writes one number behind the other: 12 and 345 give 12345. A 0 on the right adds nothing.</summary>
    public static ulong Combine(uint left, uint right)
    {
        ulong result = left;
        for (var rest = right; rest > 0; rest /= 10)
            result *= 10;
        return result + right;
    }

    /// <summary>All renderers of the figure that shows an entity, also those that are hidden.</summary>
    public static void GetSceneObjectRendererList(Entity entity, EntityManager eManager, List<Renderer> renderList)
    {
        renderList.Clear();
        if (eManager.GetObject<Node>(entity) is { } node)
            renderList.AddRange(node.GetAllBelow<Renderer>(true));
    }

    /// <summary>Moves a node far behind the camera.</summary>
    public static void SetTransformHide(Camera camera, Node hideNode) =>
        hideNode.Position = camera.Node.Position - camera.Node.Forward * 500;

    public static void SetEntityShowEnable(Entity entity, EntityManager eManager, bool isShow)
    {
        if (eManager.GetObject<Node>(entity)?.Get<SceneObjectEntityEx>() is not { } shown)
            return;
        foreach (var renderer in shown.renderers)
            if (renderer != null)
                renderer.Enabled = isShow;
    }

    /// <summary>Whether the local user doesn't want to hear this player.</summary>
    public static bool CheckPlayerInBlockList(string playerID) => _blockPlayerList.Contains(playerID);

    public static void UpdateBlockList(string playerID, bool add)
    {
        if (add)
            _blockPlayerList.Add(playerID);
        else
            _blockPlayerList.Remove(playerID);
    }

    /// <summary>The node's component; a new one if it has none.</summary>
    public static T TryGetAddComponent<T>(Node node) where T : Component, new() => node.Get<T>() ?? node.Add<T>();

    /// <returns>The list under this key; a new one if there is none.</returns>
    public static List<V> TryGetItemList<K, V>(Dictionary<K, List<V>> map, K key) where K : notnull
    {
        if (!map.TryGetValue(key, out var list))
            map[key] = list = [];
        return list;
    }

    public static List<V> PushItemToMap<K, V>(Dictionary<K, List<V>> map, K key, V item) where K : notnull
    {
        var list = TryGetItemList(map, key);
        list.Add(item);
        return list;
    }
}
