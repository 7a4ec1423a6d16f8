namespace Mirevo.Client.Economy;

/// <summary>How many copies of something are to be sold.</summary>
public class SellItemData
{
    const uint EventMoney = 1100;

    public GoodsData Data;
    public int tmpCnt;
    public int maxCnt;

    /// <summary>Everything in the bag of which copies can go.</summary>
    public static IEnumerable<GoodsData> Copies =>
        BagDataMgr.Instance.GetCurSellGoodsData(ITEMTYPE.Null, ITEMQUALITY.MaxNum).Where(static goods => SpareOf(goods) > 0);

    /// <summary>Of things to wear, one always stays. Trials can't be sold, nor what events take back themselves.</summary>
    public static int SpareOf(GoodsData goods) =>
        goods is { CanSell: true, ExpireTime: 0, BaseData.ConvertAwards: not [{ Id: EventMoney }, ..] } && !IsNeeded(goods)
            ? Math.Max(0, goods.CanSellCount) : 0;

    /// <summary>At first everything that can go.</summary>
    public static SellItemData CreatItem(GoodsData data) => new() { Data = data, tmpCnt = SpareOf(data), maxCnt = SpareOf(data) };

    /// <summary>Copies of a skin become the next one of its series, until the player has the last.</summary>
    static bool IsNeeded(GoodsData goods) => ChessSkinManager.Instance.GetSkinSeriesDataByGoodId(goods.ID) is { SkinIds: [.., var last] }
        && !BagDataMgr.Instance.IsOwnedForGood(last);
}
