namespace Mirevo.Client.Economy;

/// <summary>One level of a series of skins.</summary>
public class SkinData
{
    /// <summary>The skin, with the player's count.</summary>
    public GoodsData goodsData;

    /// <summary>How many more of a material this level needs; null for none.</summary>
    [Pending]
    public GoodsData? NeedGood(uint goodsId) => null;
}
