namespace Mirevo.Client.Economy;

/// <summary>Something that the pass sells.</summary>
public class BPShopData(PassportShopData data)
{
    const int MostAtOnce = 99;

    GoodsData? _goodsData;

    public PassportShopData Data => data;

    public Consume Consume => data.Consumes[0];

    public GoodsData? GoodsData =>
        _goodsData ??= data.Awards.FirstOrDefault() is { } award ? Economy.GoodsData.Create(award.Id, award.Count) : null;

    public REFRESHTYPE RefreshType => data.RefreshType;

    /// <summary>Bought since it was last renewed.</summary>
    public uint BuyNumber { get; set; }

    /// <summary>How many can be bought now.</summary>
    public int Left => data.BuyLimit == 0 ? MostAtOnce : (int)(data.BuyLimit - Math.Min(data.BuyLimit, BuyNumber));

    public bool IsUnlock => BattlePassportMgr.Instance.CurLv >= data.PassportLevel;

    /// <summary>When it can be bought again, and how often it was.</summary>
    public string StateText => !IsUnlock ? Localization.GetText("BattlePassport_Tips_26", data.PassportLevel)
        : Localization.GetText(data switch
        {
            { RefreshType: REFRESHTYPE.Week } => "BattlePassport_Tips_28",
            { RefreshType: REFRESHTYPE.Day } => "BattlePassport_Tips_27",
            { BuyLimit: 0 } => "BattlePassport_Tips_32",
            _ => Left > 0 ? "BattlePassport_Tips_29" : "BattlePassport_Tips_33",
        }) + (data.BuyLimit == 0 ? "" : $" ({BuyNumber}/{data.BuyLimit})");
}
