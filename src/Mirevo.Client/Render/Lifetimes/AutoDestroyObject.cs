namespace Mirevo.Client.Render;

/// <summary>Gives its object back some time after it was shown.</summary>
public class AutoDestroyObject : Component
{
    /// <summary>Seconds.</summary>
    public float DestroyTime = 1;

    /// <param name="time">Seconds from now.</param>
    public static AutoDestroyObject AutoDestroy(Node obj, float time)
    {
        var timer = obj.GetOrAdd<AutoDestroyObject>();
        timer.DestroyTime = time;
        timer.WaitDestroy();
        return timer;
    }

    public static Node? Spawn(string resName, float time, Node? parent, Vector3 pos) =>
        Spawn(resName, time, parent, pos, Vector3.One, Quaternion.Identity);

    /// <summary>Takes an object from its pool for some seconds.</summary>
    /// <param name="pos">Relative to the parent. The same goes for the others.</param>
    /// <returns>Null if there is no such template.</returns>
    public static Node? Spawn(string resName, float time, Node? parent, Vector3 pos, Vector3 scale, Quaternion rot)
    {
        var made = SceneObjectPoolMgr.Alloc(resName, parent, pos, scale, rot);
        if (made != null)
            AutoDestroy(made, time);
        return made;
    }

    public void WaitDestroy()
    {
        CancelCalls(DoDestroy);
        CallLater(DoDestroy, DestroyTime);
    }

    public void DoDestroy() => SceneObjectPoolMgr.Recycle(Node);

    protected override void HookEnable() => WaitDestroy();
}
