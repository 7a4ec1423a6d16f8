using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>Base of all steps.</summary>
public abstract class GuideNode : IGuideNode
{
    public string Key = "";

    public event Action<IGuideNode>? OverCallback;

    protected static GuideManager Guide => GuideManager.Instance;

    public abstract IEnumerator Enter(bool isForceOver);

    public virtual IEnumerator Run()
    {
        yield return null;
    }

    public virtual IEnumerator Leave()
    {
        yield return null;
        Over();
    }

    public virtual void Clear() { }

    public string GetNodeKey() => Key;

    public virtual bool CheckIsMustStep() => false;

    protected void Over() => OverCallback?.Invoke(this);
}
