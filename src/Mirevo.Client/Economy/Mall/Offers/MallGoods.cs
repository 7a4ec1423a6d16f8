namespace Mirevo.Client.Economy;

/// <summary>An offer of the mall: what is sold, and its one or two prices.</summary>
public partial class MallGoods
{
    const int Day = 86400;
    const string Open = "ffffff", Reached = "e40011";

    /// <summary>False for goods that a window only shows in the same way.</summary>
    public bool IsMallGoods;

    /// <summary>The offer's own id, which differs from that of the goods.</summary>
    public uint MallId;
    public uint MallTab;

    /// <summary>Selected in a window that sells several offers together.</summary>
    public bool IsChoose;

    /// <summary>What is sold, with its count.</summary>
    public GoodsData GoodsData;

    /// <summary>What a trial card lends.</summary>
    public GoodsData? ResGoodData;
    public PropData? PropData;

    /// <summary>The server's record. Prices and caches share it, so all see how often the player has bought.</summary>
    public CSDTMallGoodsData? MallGoodsData;
    public MallTabData? MallTabData;
    public int Sort;

    /// <summary>Badge in the corner of its cell; 0 for none.</summary>
    public int StateFlag;

    /// <summary>A trial card for something that has a model.</summary>
    public bool IsCard;
    public List<MallConsume> ListMallConsume = [];

    /// <summary>On the shelf now.</summary>
    public bool IsShow => Shelf.IsShow(MallGoodsData);

    public bool IsShowDown => Shelf.IsShowDown(MallGoodsData);

    public bool IsWillShowUp => Shelf.IsWillShowUp(MallGoodsData);

    public bool IsSale => ListMallConsume.Exists(price => price.IsSale);

    public MallConsume? ZeroIndexMallConsume => ListMallConsume.FirstOrDefault();

    /// <summary>Costs real money.</summary>
    public bool IsForMoney => MallGoodsData?.MallGoods is { ChargePrivatePara: not 0 };

    /// <summary>A chest that costs less for what the player already has.</summary>
    public bool Reductionswitch => PropData is { Reductionswitch: true };

    public OfferState State => !CanRepeatedBuy(MallGoodsData, GoodsData) ? OfferState.Owned
        : IsShowDown ? OfferState.TakenDown
        : ListMallConsume.Count == 0 && !IsForMoney ? OfferState.NoPrice
        : IsShow ? OfferState.ForSale
        : OfferState.None;

    /// <summary>First key for lists: what can be bought comes first, what isn't on the shelf last.</summary>
    public int SortNum => !IsShow ? 0 : CanRepeatedBuy(MallGoodsData, GoodsData) ? 2 : 1;

    /// <param name="badges">One for each <see cref="StateFlag"/>, from 1 on.</param>
    public void ShowBadge(Node?[] badges)
    {
        for (var i = 0; i < badges.Length; i++)
            badges[i]?.SetActive(IsShow && StateFlag == i + 1);
    }

    /// <summary>How many days it lasts, for sorting.</summary>
    public int isSort => PropData is { EffectIndate: >= 1 and var seconds } ? (int)(seconds / Day) : 99999;

    /// <summary>How long it lasts, as text.</summary>
    public string EffectIndate => PropData is { EffectIndate: >= 1 and var seconds }
        ? Util.GetLengthInWords(seconds) : Localization.GetText("GoodsSet_VT_0", true);

    /// <inheritdoc cref="MallConsume.NextChange"/>
    public long NextChange
    {
        get
        {
            foreach (var price in ListMallConsume)
                if (price.NextChange is not 0 and var moment)
                    return moment;
            return 0;
        }
    }

    /// <summary>How often the player has bought it, of how often that is allowed; empty without a limit.</summary>
    public string LimitText =>
        MallGoodsData is { MallGoods.SellCountLimit: not 0 and var limit } record && PurchasePeriod.Bought(record) is var bought
            && CanRepeatedBuy(record, GoodsData)
        ? Localization.GetText("HallStore_31", bought < limit ? Open : Reached, bought, limit)
        : "";

    /// <returns>Null if the record makes no sense, which is logged.</returns>
    public static MallGoods? CreatMallGoods(CSDTMallGoodsData? record, MallTabData? tab)
    {
        if (record?.MallGoods is not { } row)
            return Complain("An offer of the mall came without its row.");
        if (row.Contents is not [var content, ..] || GoodsData.Create(content.Id, content.Count) is not { } sold)
            return Complain($"The offer {row.Id} sells nothing that the item table knows.");
        PurchasePeriod.Next(record);
        var prop = CfgDataMgr.Instance.GetPropInfoCfgInfo(content.Id);
        var lent = prop?.ExperienceType is EXPERIENCE_TYPE.Card or EXPERIENCE_TYPE.Skin
            ? (sold as GoodsDataExperienceCard)?.TargetExpGoods : null;
        var goods = new MallGoods
        {
            IsMallGoods = true, MallGoodsData = record, MallId = row.Id, MallTab = row.MallTabId, MallTabData = tab, Sort = (int)row.Sort,
            StateFlag = (int)row.Flag, GoodsData = sold, PropData = prop, ResGoodData = lent,
            IsCard = lent is { Type: ITEMTYPE.Scene or ITEMTYPE.ChessPlayerModel or ITEMTYPE.ChessSkin },
        };
        goods.Add(MallConsume.Creat(1, record, row.Consumes.FirstOrDefault(), row.MoneyOffCount, row.MoneyOff,
            row.OnSaleBeginTime, row.OnSaleEndTime));
        goods.Add(MallConsume.Creat(2, record, row.Consumes2Nd.FirstOrDefault(), row.MoneyOff2NdCount, row.MoneyOff2Nd,
            row.OnSale2NdBeginTime, row.OnSale2NdEndTime));
        if (goods.ListMallConsume.Count == 0 && !goods.IsForMoney)
            Log.Error($"The offer {row.Id} has no price, so nobody can buy it.");
        return goods;
    }

    void Add(MallConsume? price)
    {
        if (price != null)
            ListMallConsume.Add(price);
    }

    static MallGoods? Complain(string text)
    {
        Log.Error(text);
        return null;
    }
}
