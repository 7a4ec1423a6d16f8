namespace Mirevo.Client.Battle;

/// <summary>Base of both triggers.</summary>
public abstract class TriggerBase : ITrigger
{
    [Authored] ICoolDown? _triggerCD;

    public event Action? OnTriggerCallback;

    public ICoolDown? TriggerCD => _triggerCD;

    public virtual void Initialize() => _triggerCD?.Initialize();

    public virtual void UnInitialize() => _triggerCD?.UnInitialize();

    protected void OnTrigger()
    {
        if (_triggerCD is { IsCoolDown: false })
            return;
        _triggerCD?.StartCooling();
        OnTriggerCallback?.Invoke();
    }
}
