namespace Mirevo.Client.App;

/// <summary>
/// A screen of the lobby that is nothing but one window. Declare it beside the window, in one line. The window is only hidden when the
/// player moves on; a <see cref="BriefScreenState{TState,TWindow}"/> closes it.
/// </summary>
public abstract class ScreenState<TState, TWindow> : THallState<TState>
    where TState : ScreenState<TState, TWindow>, new()
    where TWindow : UIMenu<TWindow>, IScreen<TWindow>
{
    public override void OnEnterState(object? arg) => TWindow.ShowUI(arg);

    /// <summary>A link can lead to another page of the same screen.</summary>
    public override void OnRefreshState(object? arg) => TWindow.ShowUI(arg);

    public override void OnLeaveState() => UIMenu<TWindow>.IsVisable = false;

    public override void Preprocess() => UIMenu<TWindow>.PreLoadRes();
}
