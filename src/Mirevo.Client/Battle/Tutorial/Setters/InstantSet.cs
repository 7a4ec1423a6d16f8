namespace Mirevo.Client.Battle;

/// <summary>The next change follows at once.</summary>
public abstract class InstantSet : DateSet
{
    protected sealed override bool IsInstant => true;
}
