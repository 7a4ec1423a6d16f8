namespace Mirevo.Client.Lobby;

/// <summary>A page of the players' maps. They lead to each other, also with something else to show on the same page.</summary>
public abstract class MapScreenState<TState, TWindow> : ScreenState<TState, TWindow>
    where TState : MapScreenState<TState, TWindow>, new()
    where TWindow : UIMenu<TWindow>, IScreen<TWindow>
{
    public static void Open(object? arg)
    {
        if (arg != null && IsInstanceActive)
            TWindow.ShowUI(arg);
        else
            Enter(arg);
    }
}
