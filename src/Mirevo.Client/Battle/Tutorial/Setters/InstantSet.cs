using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>The next change follows at once.</summary>
public abstract class InstantSet : DateSet
{
    public sealed override IEnumerator Action()
    {
        Apply();
        yield break;
    }
}
