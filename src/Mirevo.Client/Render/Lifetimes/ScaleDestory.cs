using System.Collections;

namespace Mirevo.Client.Render;

/// <summary>Lets its object shrink to nothing after a while, and then gives it back.</summary>
public class ScaleDestory : Component
{
    const float FullTime = 2, ShrinkTime = .5f;

    public void Handle()
    {
        AutoDestroyManager.Instance.Add(Node, FullTime + ShrinkTime);
        if (Node.ActiveSelf)
            StartRoutine(Delay());
    }

    public IEnumerator Delay()
    {
        Node.LocalScale = Vector3.One;
        yield return Wait.Seconds(FullTime);
        Tween.Scale(Node, 0, ShrinkTime);
    }

    protected override void HookEnable() => Handle();
}
