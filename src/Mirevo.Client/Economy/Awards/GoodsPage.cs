namespace Mirevo.Client.Economy;

/// <summary>Presents goods on the stage.</summary>
[Bar(ToolBarShowType.None, ToolBarShowType2.None)]
public abstract class GoodsPage<TWindow, TState> : ContentPage<TWindow, TState, GoodsData>
    where TWindow : GoodsPage<TWindow, TState>
    where TState : THallState<TState>, new()
{
    public GoodsShow Show;
    public GoodsUsePanel Panel;

    protected virtual bool CanShare => true;

    /// <param name="goods">Of a trial card, what it lends stands on the stage.</param>
    public override void InitUI(GoodsData goods)
    {
        Show.Show(goods);
        Panel.InitUI(goods, CanShare);
    }
}
