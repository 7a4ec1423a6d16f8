namespace Mirevo.Client.Economy;

/// <summary>A page on which players spend: it shows their money, and has a way back.</summary>
public abstract class MallPage<TWindow, TState> : UIMenu<TWindow>, IScreen<TWindow>
    where TWindow : MallPage<TWindow, TState>
    where TState : THallState<TState>, new()
{
    public virtual void OnClose()
    {
        if (SingletonFsmState<TState>.IsInstanceActive)
            THallState<TState>.GoBack();
        Close();
    }

    protected override void OnVisable()
    {
        UIToolBar.OpenUI(ToolBarShowType.Award, ToolBarShowType2.None, showSwitchBtn: false);
        When(BackKey.Pressed, OnClose);
    }

    protected override void OnInvisable() => UIToolBar.IsVisable = false;
}
