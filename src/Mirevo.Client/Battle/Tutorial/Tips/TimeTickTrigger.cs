namespace Mirevo.Client.Battle;

/// <summary>Every few seconds.</summary>
public class TimeTickTrigger : TriggerBase
{
    [Authored] float _secondInterval = 1;

    public override void Initialize()
    {
        base.Initialize();
        Scheduler.Instance.AddLoopTask(OnTrigger, -1, _secondInterval, _secondInterval);
    }

    public override void UnInitialize()
    {
        base.UnInitialize();
        Scheduler.Instance.RemoveTask(OnTrigger);
    }
}
