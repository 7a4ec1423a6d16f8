namespace Mirevo.Client.Economy;

/// <summary>Presents goods on the stage.</summary>
public abstract class GoodsPage<TWindow, TState> : MallPage<TWindow, TState>, IScreen<TWindow>
    where TWindow : GoodsPage<TWindow, TState>
    where TState : THallState<TState>, new()
{
    public GoodsShow Show;
    public GoodsUsePanel Panel;

    protected virtual bool CanShare => true;

    public static void ShowUI(object? arg)
    {
        IsVisable = true;
        if (HasInstance && arg is GoodsData goods)
            Instance.InitUI(goods);
    }

    /// <param name="goods">Of a trial card, what it lends stands on the stage.</param>
    public void InitUI(GoodsData goods)
    {
        Show.Show(goods);
        Panel.InitUI(goods, CanShare);
    }
}
