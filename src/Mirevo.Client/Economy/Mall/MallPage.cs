namespace Mirevo.Client.Economy;

/// <summary>A page with a way back. Where players spend, it shows their money.</summary>
public abstract class MallPage<TWindow, TState> : UIMenu<TWindow>, IScreen<TWindow>
    where TWindow : MallPage<TWindow, TState>
    where TState : THallState<TState>, new()
{
    protected virtual bool ShowsMoney => true;

    public virtual void OnClose()
    {
        if (SingletonFsmState<TState>.IsInstanceActive)
            THallState<TState>.GoBack();
        Close();
    }

    protected override void OnVisable()
    {
        if (ShowsMoney)
            UIToolBar.OpenUI(ToolBarShowType.Award, ToolBarShowType2.None, showSwitchBtn: false);
        else
            UIToolBar.IsVisable = false;
        When(BackKey.Pressed, OnClose);
    }

    protected override void OnInvisable() => UIToolBar.IsVisable = false;
}
