namespace Mirevo.Client.Assets;

public class SceneObjectPoolMgr : ComponentSingleton<SceneObjectPoolMgr>
{
    /// <summary>The pool that made an object.</summary>
    [Pending]
    public static SceneObjectPool? GetPool(Node? go) => null;

    /// <summary>Gives an object back; one that no pool made is destroyed.</summary>
    [Pending]
    public static void Recycle(Node? go) => Utility.SafeDestroy(go);

    /// <summary>A copy of a template that is used again; null when there is no such template.</summary>
    [Pending]
    public static Node? Alloc(string? resKey, Node? parent) => null;
}
