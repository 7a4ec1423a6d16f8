namespace Mirevo.Client.Economy;

/// <summary>One skin of a series, with what the player has of it now.</summary>
public class SkinData
{
    /// <summary>The skin, with the player's count.</summary>
    public GoodsData goodsData;

    public uint series;

    /// <summary>The number of stars that it is for.</summary>
    public int lv;

    /// <summary>Chosen on the page of skins.</summary>
    public bool isChoose;

    public ITEMQUALITY chessSkinStage;

    /// <summary>The skin of the level below; null for the first.</summary>
    public SkinData? preData;

    /// <summary>How it is made of copies; null if it isn't.</summary>
    public ComposeData? composeData;

    /// <summary>The player has it for good.</summary>
    public int Count => BagDataMgr.Instance.GetGoodsData(goodsData.ID) is { IsForGood: true } owned ? owned.Count : 0;

    public string Icon => goodsData.BaseData?.Icon ?? "";

    /// <summary>How many copies of the first skin it stands for.</summary>
    public int composeValue => (int)(goodsData.BaseData?.ComposeValue ?? 0);

    /// <summary>What the player's spare copies are worth for it.</summary>
    public int curComposeValue => ComposeGoodsManager.Instance.GetBagIsCanComposeByComposeData(goodsData.ID);

    public bool isReachConds => composeData == null || ComposeGoodsManager.Instance.CheckIsReachConds(composeData.ComposeLimit);

    public bool isnSeriesCanUnlockByLv => composeData == null || curComposeValue >= composeData.TotalComposeValue;

    /// <summary>The player can make it now.</summary>
    public bool isCanUpLvBylv => goodsData.Count < 1 && isReachConds && isnSeriesCanUnlockByLv;

    /// <summary>The player has it and hasn't looked at it yet.</summary>
    public bool CheckContainSkin => goodsData.Count > 0 && ChessSkinManager.Instance.ChessSkinClickInfo.ContainsKey(goodsData.ID);

    /// <returns>Null if the item table doesn't have it.</returns>
    public static SkinData? CreatSkinData(SkinData? preData, uint id, ITEMQUALITY chessSkinStage, uint series, int lv)
    {
        if (GoodsData.Create(id, 0) is not { } goods)
        {
            DebugLogger.LogError($"The series of skins {series} has a skin {id} that isn't in the item table.");
            return null;
        }
        var skin = new SkinData
        {
            preData = preData, chessSkinStage = chessSkinStage, series = series, lv = lv, goodsData = goods,
            composeData = ComposeGoodsManager.Instance.GetComposeDataByGoodsId(id),
        };
        goods.Count = skin.Count;
        return skin;
    }

    /// <summary>How many more of a material the player needs for all missing levels up to this one; null for none.</summary>
    public GoodsData? NeedGood(uint goodsId)
    {
        if (goodsData.Count > 0 || composeData?.Material.Any(material => material.Id == goodsId) != true
            || GoodsData.Create(goodsId, 1) is not { Type: ITEMTYPE.ChessSkin, BaseData.ComposeValue: > 0 and var worth } needed
            || ChessSkinManager.Instance.GetSkinSeriesDataByGoodId(goodsData.ID) is not { } row)
            return null;
        var spare = BagDataMgr.Instance.GetGoodsData(goodsId) is { IsForGood: true } owned ? Math.Max(0, owned.CanSellCount) : 0;
        var missing = SkinSeriesData.Create(row).listSkinData.Where(level => level.lv <= lv && level.goodsData.Count < 1)
            .Sum(static level => (long)(level.composeData?.TotalComposeValue ?? 1)) - spare * worth;
        if (missing <= 0)
            return null;
        needed.Count = (int)((missing + worth - 1) / worth);
        return needed;
    }
}
