using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>Base of most changes.</summary>
public abstract class DateSet : IDateSet
{
    /// <summary>Whether the next change follows at once, and not in the next frame.</summary>
    protected virtual bool IsInstant => false;

    public virtual IEnumerator Action()
    {
        Apply();
        if (!IsInstant)
            yield return null;
    }

    protected abstract void Apply();
}
