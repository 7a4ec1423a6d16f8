namespace Mirevo.Client.Economy;

/// <summary>A source of an item.</summary>
public class SkipAccessData
{
    /// <summary>Item, window and page, which together are unique.</summary>
    public string IdCard = "";
    public GoodsData? GoodsData;

    /// <summary>The random chest that can contain the item.</summary>
    public GoodsData? BoxData;
    public string SkipMainName = "";
    public uint AttachType;
    public string? tmpStr;

    public string IconName = "";
    public int Sort;

    public static SkipAccessData Creat(GoodsData goods, GoodsData? boxData, string skipMainName, string idCard, uint attachType, string? tmpStr)
    {
        var (sort, icon) = Look(skipMainName);
        return new SkipAccessData
        {
            GoodsData = goods, BoxData = boxData, SkipMainName = skipMainName, IdCard = idCard, AttachType = attachType, tmpStr = tmpStr,
            Sort = sort, IconName = icon,
        };
    }

    /// <summary>Sort position and icon of a source.</summary>
    static (int Sort, string Icon) Look(string window) => window switch
    {
        "UIHallMall" or "UIHallMallGeneral" => (5, "ui_wphq_icon4"),
        "UIHallActivity" => (1, "ui_wphq_icon3"),
        "UIHallSeason" => (4, "ui_wphq_icon5"),
        "UIHallBattlePassport" => (0, "ui_wphq_cjzs"),
        _ => (3, "ui_wphq_icon6"),
    };
}
