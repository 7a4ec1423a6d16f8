/*
 * Ties a listener to the trigger: from Initialize to UnInitialize its notifications go to
 * OnTrigger of the base.
 */
namespace Mirevo.Client.Battle;

/// <summary>When something happens.</summary>
public class EventTrigger : TriggerBase
{
    [Authored] EventListenerBase? _eventListener;

    public override void Initialize()
    {
        base.Initialize();
        _eventListener?.Listen(OnTrigger);
    }

    public override void UnInitialize()
    {
        base.UnInitialize();
        _eventListener?.Stop();
    }
}
