using System.Collections;

namespace Mirevo.Client.Battle;

/// <summary>Something that a step of the tutorial waits for.</summary>
[Authored]
public interface IGuideCheck
{
    /// <summary>Called each time it has come.</summary>
    event Action<IGuideCheck>? OverCallback;

    /// <summary>Asks for a state, and the state is there. Always false for what has to happen first.</summary>
    bool IsMet { get; }

    /// <summary>Waits for it anew.</summary>
    IEnumerator Check();

    /// <summary>Stops waiting.</summary>
    void Clear();

    /// <summary>Counts as if it had come.</summary>
    void ForceOver();
}
