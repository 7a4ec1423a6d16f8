namespace Mirevo.Client.Economy;

/// <summary>A row of the page of props.</summary>
public class BagPropsData
{
    const int Day = 86400;

    public GoodsData goodsData;
    public bool isChoose;

    /// <summary>How long it lasts, in days; at least 1.</summary>
    public int time;
    public bool param;
    public bool isNew;

    public static BagPropsData CreatItem(GoodsData goodsData, bool isChoose, bool isNew, bool param) => new()
    {
        goodsData = goodsData, isChoose = isChoose, isNew = isNew, param = param,
        time = (int)Math.Max(1, CfgDataMgr.Instance.GetPropEffectIndate(goodsData.ID) / Day),
    };
}
