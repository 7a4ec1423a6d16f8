namespace Mirevo.Client.Assets;

public class SceneObjectPoolMgr : ComponentSingleton<SceneObjectPoolMgr>
{
    /// <summary>The pool that made an object.</summary>
    [Pending]
    public static SceneObjectPool? GetPool(Node? go) => null;

    /// <summary>Gives an object back; one that no pool made is destroyed.</summary>
    [Pending]
    public static void Recycle(Node? go) => Utility.SafeDestroy(go);
}
