using Mirevo.LocalServer.Accounts;

namespace Mirevo.LocalServer;

/// <summary>What the mall sells follows from the item table: everything that a player can wear or open, priced by its quality.</summary>
sealed class MallOffer
{
    static readonly ITEMTYPE[] sold =
    [
        ITEMTYPE.ChessPlayerModel, ITEMTYPE.Scene, ITEMTYPE.HeadPicFrame, ITEMTYPE.HeadPic, ITEMTYPE.RandChest, ITEMTYPE.ExpBonusCard, ITEMTYPE.RenameCard,
    ];

    public MallOffer(Tables tables)
    {
        var items = tables.Items.Datas.Where(item => sold.Contains(item.Type)).ToLookup(item => item.Type);
        Tabs = [.. sold.Where(type => items[type].Any()).Select((type, place) => new MallTabData
        {
            Id = (uint)type,
            Title = $"ItemType_{(int)type}",
            Type = MALLTABTYPE.TabGeneral,
            Sort = (uint)(sold.Length - place),
        })];
        Goods = [.. items.SelectMany(type => type).Select(Offer)];
    }

    public IReadOnlyList<MallTabData> Tabs { get; }

    public IReadOnlyList<MallGoodsData> Goods { get; }

    static MallGoodsData Offer(ItemData item)
    {
        var (currency, price) = item.Quality switch
        {
            ITEMQUALITY.White => (NewPlayer.Candy, 200u),
            ITEMQUALITY.Green => (NewPlayer.Candy, 500u),
            ITEMQUALITY.Blue => (NewPlayer.Candy, 1200u),
            ITEMQUALITY.Purple => (NewPlayer.Donuts, 60u),
            _ => (NewPlayer.Donuts, 120u),
        };
        return new()
        {
            Id = item.Id,
            MallTabId = (uint)item.Type,
            Sort = (uint)item.Quality,
            Contents = { new Award { Id = item.Id, Count = 1 } },
            Consumes = { new Consume { Id = currency, Count = price } },
            SellCountLimit = item.CanMultiply ? 0u : 1u,
            BulkBuying = item.CanMultiply,
        };
    }
}
