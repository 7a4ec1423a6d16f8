namespace Mirevo.Client.Economy;

/// <summary>Presents what a box can hold.</summary>
public class UIRandAwardShow : GoodsShowcase
{
    /// <param name="OnClickShow">Looks at it more closely.</param>
    public void InitUI(GoodsData goodsData, Action<GoodsData> OnClickShow)
    {
        var canBeWatched = goodsData.IsLook || goodsData.Type is ITEMTYPE.RandChest or ITEMTYPE.ExperienceCard;
        Present(goodsData, canBeWatched ? OnClickShow : null, bShowDes: true, isPlayers: false);
    }
}
