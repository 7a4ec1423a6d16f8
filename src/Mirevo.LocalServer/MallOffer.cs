using Mirevo.LocalServer.Accounts;

namespace Mirevo.LocalServer;

/// <summary>
/// What the mall sells follows from the item table: looks that aren't tied to a season, boxes and cards. Everything has a price in candy,
/// and a tenth of it in donuts.
/// </summary>
sealed class MallOffer
{
    const uint CandyForOneDonut = 10;

    /// <summary>So that it is on the shelf: without any time an offer counts as taken down.</summary>
    const long Always = 1;

    /// <summary>Departments that the client has a door for.</summary>
    static readonly (uint Tab, ITEMTYPE[] Sold)[] departments =
    [
        (2, [ITEMTYPE.ChessPlayerModel]),
        (3, [ITEMTYPE.Scene]),
        (6, [ITEMTYPE.HeadPicFrame, ITEMTYPE.HeadPic]),
        (7, [ITEMTYPE.RandChest, ITEMTYPE.ExpBonusCard, ITEMTYPE.CandyBonusCard, ITEMTYPE.RenameCard, ITEMTYPE.ItWorkshopTicket]),
    ];

    /// <summary>Advertised on the first page: the dearest thing of these departments.</summary>
    static readonly uint[] advertised = [2, 3];

    public MallOffer(Tables tables)
    {
        Goods = [.. from department in departments from item in tables.Items.Datas
                    where department.Sold.Contains(item.Type) && item.AchieveExplain == "" && PriceOf(item) > 0
                    select Offer(item, department.Tab, tables.IsWorn(item))];
        Tabs = [.. departments.Where(department => Goods.Any(goods => goods.MallTabId == department.Tab)).Select((department, place) => new MallTabData
        {
            Id = department.Tab,
            Title = $"Mall_Tab_{department.Tab}",
            Type = MALLTABTYPE.TabGeneral,
            Sort = (uint)(departments.Length - place),
        })];
        foreach (var tab in advertised)
            foreach (var goods in Goods.Where(goods => goods.MallTabId == tab).OrderByDescending(goods => goods.Consumes[0].Count).Take(3))
                (goods.Recommend, goods.Recommend2Nd) = (tab, 1);
    }

    public IReadOnlyList<MallTabData> Tabs { get; }

    public IReadOnlyList<MallGoodsData> Goods { get; }

    static MallGoodsData Offer(ItemData item, uint tab, bool isWorn)
    {
        var price = PriceOf(item);
        return new()
        {
            Id = item.Id,
            MallTabId = tab,
            Sort = (uint)(ITEMQUALITY.MaxNum - item.Quality), // what a new player can pay comes first
            Contents = { new Award { Id = item.Id, Count = 1 } },
            Consumes = { new Consume { Id = NewPlayer.Candy, Count = price } },
            Consumes2Nd = { new Consume { Id = NewPlayer.Donuts, Count = price / CandyForOneDonut } },
            RepeatedBuy = !isWorn,
            BulkBuying = !isWorn,
            ShowBeginTime = Always,
        };
    }

    /// <summary>In candy; 0 for what isn't sold. Plain looks belong to everybody.</summary>
    static uint PriceOf(ItemData item) => item.Type switch
    {
        ITEMTYPE.HeadPic => 300 * RankFactor(item),
        ITEMTYPE.HeadPicFrame => 600 * RankFactor(item),
        ITEMTYPE.ChessPlayerModel or ITEMTYPE.Scene => 1200 * RankFactor(item),
        ITEMTYPE.RandChest => item.Quality == ITEMQUALITY.Green ? 200u : 1000,
        ITEMTYPE.ExpBonusCard or ITEMTYPE.CandyBonusCard => 300,
        ITEMTYPE.RenameCard => 500,
        ITEMTYPE.ItWorkshopTicket => 100,
        _ => 0,
    };

    /// <summary>Each rank costs twice as much as the one below.</summary>
    static uint RankFactor(ItemData item) => item.Quality <= ITEMQUALITY.White ? 0 : 1u << (item.Quality - ITEMQUALITY.Green);
}
