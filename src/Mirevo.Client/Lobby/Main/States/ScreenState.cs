namespace Mirevo.Client.Lobby;

/// <summary>A screen of the lobby that is nothing but one window. Declare it beside the window, in one line.</summary>
public abstract class ScreenState<TState, TWindow> : THallState<TState>
    where TState : ScreenState<TState, TWindow>, new()
    where TWindow : UIMenu<TWindow>
{
    public sealed override void OnEnterState(object? arg) => Show(arg);

    public override void OnLeaveState() => UIMenu<TWindow>.IsVisable = false;

    public override void Preprocess() => UIMenu<TWindow>.PreLoadRes();

    /// <summary>For windows that open with a parameter.</summary>
    protected virtual void Show(object? arg) => UIMenu<TWindow>.ShowPopup();
}
