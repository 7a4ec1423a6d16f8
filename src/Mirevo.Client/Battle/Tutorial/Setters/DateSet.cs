using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>Base of most changes: the next one follows in the next frame.</summary>
public abstract class DateSet : IDateSet
{
    public virtual IEnumerator Action()
    {
        Apply();
        yield return null;
    }

    protected abstract void Apply();
}
