namespace Mirevo.LocalServer;

/// <summary>
/// What the mall sells follows from the item table: looks that aren't tied to a season, trials of the rarest of them, boxes and cards.
/// Everything has a price in candy, and a tenth of it in donuts. Each week something else is on sale.
/// </summary>
sealed class MallOffer
{
    const uint CandyForOneDonut = 10;

    /// <summary>So that it is on the shelf: without any time an offer counts as taken down.</summary>
    const long Always = 1;

    /// <summary>Ten boxes for the price of nine.</summary>
    const uint BoxesForReduction = 10;

    /// <summary>Share of its price at which something is on sale, in percent.</summary>
    const uint SaleShare = 70;

    const int DaysOfWeek = 7;
    const uint SaleFlag = 3, Things = 7;

    /// <summary>Offers of the week have other numbers than the same goods at their usual price.</summary>
    const uint FirstOfWeek = 800_000_000;

    const uint MostOfWeek = 2;

    /// <summary>Skins are there a second time, for shards: also those that a season has given.</summary>
    const uint ForShards = 9, FirstForShards = 900_000_000;

    /// <summary>A copy is sold for a fifth of its price.</summary>
    const uint ShardsFactor = 5;

    /// <summary>So many copies of its first skin make a whole series.</summary>
    const uint CopiesForSeries = 4;

    /// <summary>Departments that the client has a door for.</summary>
    static readonly (uint Tab, ITEMTYPE[] Sold)[] _departments =
    [
        (2, [ITEMTYPE.ChessPlayerModel, ITEMTYPE.ChessPlayerWear, ITEMTYPE.ChessPlayerRide]),
        (3, [ITEMTYPE.Scene]),
        (6, [ITEMTYPE.HeadPicFrame, ITEMTYPE.HeadPic]),
        (8, [ITEMTYPE.ChessSkin]),
        (Things, [ITEMTYPE.RandChest, ITEMTYPE.ExpBonusCard, ITEMTYPE.CandyBonusCard, ITEMTYPE.RenameCard, ITEMTYPE.ItWorkshopTicket]),
    ];

    /// <summary>
    /// The dearest things of each department are shown on its door; those of these are also advertised on the first page.
    /// </summary>
    static readonly uint[] _advertised = [2, 3];

    (long Begin, long End) _week;

    public MallOffer(Tables tables, SetBoxes sets)
    {
        Goods = [.. from department in _departments from item in tables.Items.Datas
                    where department.Sold.Contains(item.Type) && item.AchieveExplain == "" && PriceOf(item) > 0
                    select sets.ContentsOf(item.Id).Any() ? SetOffer(item, SetBoxes.PriceOf(sets.ContentsOf(item.Id)))
                        : Offer(item, department.Tab, tables.IsWorn(item) || item.Type == ITEMTYPE.ChessSkin),
                    .. TrialsOf(tables), .. BoxesOfTheWeek(tables), .. SkinsForShards(tables)];
        Tabs = [.. _departments.Append((Tab: ForShards, [])).Where(department => Goods.Any(goods => goods.MallTabId == department.Tab))
            .Select((department, place) => new MallTabData
            {
                Id = department.Tab,
                Title = $"Mall_Tab_{department.Tab}",
                Type = MALLTABTYPE.TabGeneral,
                Sort = (uint)(_departments.Length - place),
            })];
        foreach (var department in Goods.GroupBy(goods => goods.MallTabId))
            foreach (var goods in department.OrderByDescending(goods => goods.Consumes[0].Count).Take(3))
                (goods.Recommend, goods.Recommend2Nd) = (_advertised.Contains(department.Key) ? department.Key : 0, 1);
    }

    public IReadOnlyList<MallTabData> Tabs { get; }

    public IReadOnlyList<MallGoodsData> Goods { get; }

    /// <summary>Something to wear, of which one is enough.</summary>
    public static bool IsLook(MallGoodsData goods) => goods is { RepeatedBuy: false, SellCountLimit: 0 };

    /// <summary>Puts one of the dearer looks of each department on sale for the week, and on top of its page.</summary>
    public void PutOnSale(TimeProvider clock)
    {
        var week = Calendar.ThisWeek(clock);
        if (_week == week)
            return;
        _week = week;
        var number = (int)(Calendar.DayOf(week.Begin, clock) / DaysOfWeek);
        foreach (var department in Goods.Where(goods => IsLook(goods) && goods.Sort < ITEMQUALITY.MaxNum - ITEMQUALITY.Green)
            .GroupBy(goods => goods.MallTabId))
        {
            var chosen = department.ElementAt(number % department.Count());
            foreach (var goods in department)
            {
                var isOnSale = goods == chosen;
                (goods.Flag, goods.Recommend3Rd) = isOnSale ? (SaleFlag, 1) : (0u, 0u);
                (goods.OnSaleBeginTime, goods.OnSaleEndTime) = (goods.OnSale2NdBeginTime, goods.OnSale2NdEndTime) = isOnSale
                    ? (week.Begin, week.End + 1) : (0, 0);
                foreach (var price in goods.Consumes.Concat(goods.Consumes2Nd))
                {
                    price.Para.Clear();
                    if (isOnSale)
                        price.Para.Add(price.Count * SaleShare / 100);
                }
            }
        }
    }

    /// <summary>Days of the rarest looks. The client lists those of one look together.</summary>
    static IEnumerable<MallGoodsData> TrialsOf(Tables tables) =>
        from card in tables.Props.Datas
        where tables.Item(card.Id) is { Quality: >= ITEMQUALITY.Orange }
        let series = card.ExperienceType == EXPERIENCE_TYPE.Skin
            ? tables.SkinSeries.Datas.FirstOrDefault(row => row.Id == card.ExperienceTargetId) : null
        let lent = series != null ? tables.Item(series.SkinIds[0])
            : card.ExperienceType == EXPERIENCE_TYPE.Card ? tables.Item(card.ExperienceTargetId) : null
        where lent is { AchieveExplain: "" }
        let days = (uint)(card.EffectIndate / 86400)
        let price = PriceOf(lent) * (series != null ? CopiesForSeries : 1) / 80 * days
        where price > 0
        select new MallGoodsData
        {
            Id = card.Id,
            MallTabId = Things,
            GroupId = lent.Id,
            Contents = { new Award { Id = card.Id, Count = 1 } },
            Consumes = { new Consume { Id = NewPlayer.Candy, Count = price } },
            Consumes2Nd = { new Consume { Id = NewPlayer.Donuts, Count = price / CandyForOneDonut } },
            RepeatedBuy = true,
            ShowBeginTime = Always,
        };

    static IEnumerable<MallGoodsData> SkinsForShards(Tables tables) =>
        from series in tables.SkinSeries.Datas
        let skin = series.SkinIds[0]
        select new MallGoodsData
        {
            Id = FirstForShards + skin,
            MallTabId = ForShards,
            Sort = (uint)(ITEMQUALITY.MaxNum - series.ChessSkinStage),
            Contents = { new Award { Id = skin, Count = 1 } },
            Consumes = { new Consume { Id = series.Lv1ExchangeType, Count = ShardsFactor * series.Lv1ExchangeNum } },
            ShowBeginTime = Always,
        };

    /// <summary>The best boxes cost less, but each player can buy only a few of them a week.</summary>
    static IEnumerable<MallGoodsData> BoxesOfTheWeek(Tables tables)
    {
        foreach (var box in tables.Items.Datas.Where(item => item is { Type: ITEMTYPE.RandChest, Quality: ITEMQUALITY.Orange }))
        {
            var offer = Offer(box, Things, isWorn: false);
            (offer.Id, offer.Flag, offer.Recommend3Rd) = (FirstOfWeek + box.Id, SaleFlag, 1);
            (offer.SellCountLimit, offer.SellCountResetInterval) = (MostOfWeek, DaysOfWeek * 86400);
            (offer.OnSaleBeginTime, offer.OnSale2NdBeginTime) = (Always, Always);
            (offer.MoneyOffCount, offer.MoneyOff2NdCount) = (0, 0);
            foreach (var price in offer.Consumes.Concat(offer.Consumes2Nd))
                price.Para.Add(price.Count * SaleShare / 100);
            yield return offer;
        }
    }

    /// <summary>Each player needs it once. It is paid in the currency in which its parts make it cheaper.</summary>
    static MallGoodsData SetOffer(ItemData box, uint price)
    {
        var offer = Offer(box, Things, isWorn: true);
        (offer.SellCountLimit, offer.MoneyOffCount, offer.Recommend3Rd, offer.Consumes[0].Count) = (1, 0, 1, price);
        offer.Consumes2Nd.Clear();
        return offer;
    }

    public static MallGoodsData Offer(ItemData item, uint tab, bool isWorn)
    {
        var price = PriceOf(item);
        var forReduction = item.Type == ITEMTYPE.RandChest ? BoxesForReduction : 0;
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
            MoneyOffCount = forReduction,
            MoneyOff = forReduction == 0 ? 0 : price,
            MoneyOff2NdCount = forReduction,
            MoneyOff2Nd = forReduction == 0 ? 0 : price / CandyForOneDonut,
            ShowBeginTime = Always,
        };
    }

    /// <summary>In candy; 0 for what isn't sold. Plain looks belong to everybody.</summary>
    static uint PriceOf(ItemData item) => item.Type switch
    {
        ITEMTYPE.HeadPic or ITEMTYPE.ChessSkin => 300 * RankFactor(item),
        ITEMTYPE.HeadPicFrame or ITEMTYPE.ChessPlayerWear or ITEMTYPE.ChessPlayerRide => 600 * RankFactor(item),
        ITEMTYPE.ChessPlayerModel or ITEMTYPE.Scene => 1200 * RankFactor(item),
        ITEMTYPE.RandChest => item.Quality switch { ITEMQUALITY.Green => 200, ITEMQUALITY.Blue => 500, _ => 1000 },
        ITEMTYPE.ExpBonusCard or ITEMTYPE.CandyBonusCard => 300,
        ITEMTYPE.RenameCard => 500,
        ITEMTYPE.ItWorkshopTicket => 100,
        _ => 0,
    };

    /// <summary>Each rank costs twice as much as the one below.</summary>
    static uint RankFactor(ItemData item) => item.Quality <= ITEMQUALITY.White ? 0 : 1u << (item.Quality - ITEMQUALITY.Green);
}
