namespace Mirevo.Client.Battle;

/// <summary>Base of facts: as a change they do nothing.</summary>
public abstract class EqualData : DateSet, IEqualData
{
    protected override bool IsInstant => true;

    public abstract bool GetSetValue();

    public abstract bool GetCurValue();

    protected override void Apply() { }
}
