namespace Mirevo.Client.Economy;

/// <summary>A page with a way back. It shows the player's money, unless its own <see cref="BarAttribute"/> says something else.</summary>
[Bar(ToolBarShowType.Award, ToolBarShowType2.None)]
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

    protected override void OnVisable() => When(BackKey.Pressed, OnClose);
}
