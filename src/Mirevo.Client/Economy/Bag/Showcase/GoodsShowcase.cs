namespace Mirevo.Client.Economy;

/// <summary>Goods as they look in the game, with their description. Whoever comes back from another page finds them again.</summary>
public abstract class GoodsShowcase : UILink
{
    public GoodsShow Show;

    /// <summary>Place of the description.</summary>
    public RectNode GoodsItemDesParent;

    UIGoodsItemDes? _goodsItemDes;

    protected GoodsData? CurGoodsData { get; private set; }

    protected override void HookEnable()
    {
        if (CurGoodsData != null)
            Show.Show(CurGoodsData.Presented);
    }

    /// <summary>The preview starts anew only for other goods.</summary>
    /// <param name="watch">Null if there is nothing more to see.</param>
    protected void Present(GoodsData goods, Action<GoodsData>? watch, bool bShowDes, bool isPlayers)
    {
        DoInitIfDont();
        var isOther = CurGoodsData != goods;
        CurGoodsData = goods;
        UIGoodsItemDes.ShowAt(ref _goodsItemDes, GoodsItemDesParent)?.InitUI(goods, watch, watch != null, bShowDes, showComment: isPlayers,
            showRemainTime: isPlayers);
        if (isOther)
            Show.Show(goods.Presented);
        else
            Show.UpdateContent();
    }
}
