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

    /// <summary>Text key of the activity's name.</summary>
    public string? tmpStr;

    public string IconName = "";
    public int Sort;
    public int BoxSort;

    public bool IsOfMall => SkipMainName is nameof(UIHallMall) or nameof(UIHallMallGeneral);

    /// <summary>Says in a sentence where it is.</summary>
    public string SkipComment
    {
        get
        {
            var box = BoxData?.Name;
            return SkipMainName switch
            {
                _ when IsOfMall => box == null ? Say(5) : Say(6, box),
                nameof(UIHallActivity) or nameof(UIHallActivityBackflow) => string.IsNullOrEmpty(tmpStr)
                    ? Say(2) : box == null ? Say(10, Localization.GetCfgText(tmpStr)) : Say(11, Localization.GetCfgText(tmpStr), box),
                nameof(UIHallSeason) => Say(4),
                nameof(UIHallBattlePassport) => box == null ? Say(1) : Say(7, box),
                _ => box == null ? Say(3) : Say(9, box),
            };
        }
    }

    public static SkipAccessData Creat(GoodsData goods, GoodsData? boxData, string skipMainName, string idCard,
        uint attachType, string? tmpStr)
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
        nameof(UIHallMall) or nameof(UIHallMallGeneral) => (5, "ui_wphq_icon4"),
        nameof(UIHallActivity) or nameof(UIHallActivityBackflow) => (1, "ui_wphq_icon3"),
        nameof(UIHallSeason) => (4, "ui_wphq_icon5"),
        nameof(UIHallBattlePassport) =>
            (0, BattlePassportMgr.Instance is { IsValid: true, IsBoughtHighPassport: true } ? "ui_wphq_gjzs" : "ui_wphq_cjzs"),
        _ => (3, "ui_wphq_icon6"),
    };

    static string Say(int text, params object[] names) => Localization.GetText($"Item_GettingThings_GeneralDes_{text}", names);
}
