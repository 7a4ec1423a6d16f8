namespace Mirevo.Client.App;

/// <summary>A screen whose window is animated when it opens and closes. The next screen waits until it has finished.</summary>
public abstract class AnimatedHallState<TState, TWindow> : THallState<TState>
    where TState : AnimatedHallState<TState, TWindow>, new()
    where TWindow : UIMenu<TWindow>
{
    const string Trigger = "ui_animation";

    protected abstract string[] FadeIn { get; }

    protected abstract string[] FadeOut { get; }

    /// <summary>Also counts as finished if the window was closed in the meantime.</summary>
    public override eFsmStateTransition TransitionStatus
    {
        get => UIMenu<TWindow>.HasInstance ? base.TransitionStatus : eFsmStateTransition.Accomplish;
        set => base.TransitionStatus = value;
    }

    public override void EnterProcessTrigger() => Move(eFsmStateTransition.EnterInTransition, FadeIn);

    public override void LeaveProcessTrigger() => Move(eFsmStateTransition.LeaveInTransition, FadeOut);

    void Move(eFsmStateTransition direction, string[] states)
    {
        if (!UIMenu<TWindow>.HasInstance)
        {
            TransitionStatus = eFsmStateTransition.Accomplish;
            return;
        }
        TransitionStatus = direction;
        UIMenu<TWindow>.Instance.TriggerTweenAni(Trigger, states, () => TransitionStatus = eFsmStateTransition.Accomplish);
    }
}
