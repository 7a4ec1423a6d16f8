/*
 * Makes a page visible and then hands it the content its caller chose. If the argument is null or
 * not a TContent, the page still opens, but InitUI isn't called.
 */
namespace Mirevo.Client.Economy;

/// <summary>A page that shows what its caller has chosen.</summary>
public abstract class ContentPage<TWindow, TState, TContent> : MallPage<TWindow, TState>, IScreen<TWindow>
    where TWindow : ContentPage<TWindow, TState, TContent>
    where TState : THallState<TState>, new()
{
    public static void ShowUI(object? arg)
    {
        IsVisable = true;
        if (HasInstance && arg is TContent content)
            Instance.InitUI(content);
    }

    public abstract void InitUI(TContent content);
}
