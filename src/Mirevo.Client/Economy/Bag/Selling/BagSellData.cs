namespace Mirevo.Client.Economy;

/// <summary>A row of the pages that sell goods or change the player's look.</summary>
public class BagSellData
{
    public GoodsData Data;
    public bool isChoose;

    /// <summary>One of them must stay.</summary>
    public bool tagLeaveOne;
    public bool isNowUse;
    public Action<BagSellData>? ClickCallBack;

    public static BagSellData CreatItem(GoodsData data, bool isChoose, bool tagLeaveOne, bool isNowUse, Action<BagSellData>? callback) =>
        new() { Data = data, isChoose = isChoose, tagLeaveOne = tagLeaveOne, isNowUse = isNowUse, ClickCallBack = callback };

    /// <summary>What one of them is worth.</summary>
    public IList<Award> GetSellAward() => Data.BaseData?.ConvertAwards ?? [];
}
