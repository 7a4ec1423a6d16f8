using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>Something that a step of the tutorial changes in the match.</summary>
[Authored]
public interface IDateSet
{
    /// <summary>Does it, and ends when the next change may follow. What isn't there is left alone.</summary>
    IEnumerator Action();
}
