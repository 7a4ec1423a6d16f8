namespace Mirevo.Client.Battle;

/// <summary>Base of conditions that are named in tips, but can't be told yet.</summary>
public abstract class NeverChecker : IChecker
{
    public bool Check() => false;
}
