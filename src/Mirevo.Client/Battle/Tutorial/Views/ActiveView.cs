namespace Mirevo.Client.Battle;

/// <summary>Base of what can be shown and hidden.</summary>
public abstract class ActiveView : DateSet, IActiveView
{
    public bool IsActive;

    public bool GetSetValue() => IsActive;

    public abstract bool GetCurValue();
}
