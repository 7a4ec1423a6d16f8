namespace Mirevo.Client.App;

/// <summary>A screen whose window closes when the player moves on.</summary>
public abstract class BriefScreenState<TState, TWindow> : ScreenState<TState, TWindow>
    where TState : BriefScreenState<TState, TWindow>, new()
    where TWindow : UIMenu<TWindow>, IScreen<TWindow>
{
    public override void OnLeaveState() => UIMenu<TWindow>.DestroyInstance();
}
