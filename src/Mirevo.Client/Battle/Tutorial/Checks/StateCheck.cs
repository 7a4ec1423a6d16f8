using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>Looks at the match once a frame.</summary>
public abstract class StateCheck : BaseCheck
{
    protected override IEnumerator OnInstall()
    {
        while (!IsMet)
            yield return null;
    }
}
