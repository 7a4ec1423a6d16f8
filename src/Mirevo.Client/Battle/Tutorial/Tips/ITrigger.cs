namespace Mirevo.Client.Battle;

/// <summary>When a tip is thought about.</summary>
[Authored]
public interface ITrigger
{
    event Action? OnTriggerCallback;

    /// <summary>It rests after each time.</summary>
    ICoolDown? TriggerCD { get; }

    void Initialize();

    void UnInitialize();
}
