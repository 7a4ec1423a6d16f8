/*
 * Keeps what the pass shop sells in the current period and how often the player bought it. Read
 * joins the table with the counts from the login state, and Offers filters and sorts that list
 * anew whenever it is enumerated. Buy and BeginDay change the counts in place.
 */
namespace Mirevo.Client.Economy;

/// <summary>What the pass sells, mostly for its own coins.</summary>
sealed class PassShop(BattlePassportMgr pass)
{
    List<BPShopData> _all = [];

    /// <summary>Without what can't be paid, because this edition doesn't sell donuts.</summary>
    public IEnumerable<BPShopData> Offers => _all
        .Where(static offer => PayManager.PayOpened || CfgDataMgr.Instance.GetItemType(offer.Consume.Id) != ITEMTYPE.Diamond)
        .OrderBy(static offer => offer.Data.SortId);

    /// <summary>
    /// Needs pass.Period to be set already. An offer that the state doesn't mention counts as
    /// bought 0 times.
    /// </summary>
    public void Read(CSDTPassport state) => _all =
    [
        .. CfgDataMgr.Instance.GetBattlePassportShopDatas()
            .Where(row => row.SeasonId == pass.Period && row is { Consumes.Count: > 0, Awards.Count: > 0 })
            .Select(row => new BPShopData(row) { BuyNumber = state.BuyData.FirstOrDefault(entry => entry.Id == row.Id)?.Count ?? 0 }),
    ];

    public void Clear() => _all = [];

    /// <summary>Another day has begun.</summary>
    public void BeginDay()
    {
        foreach (var offer in _all)
            if (offer.RefreshType == REFRESHTYPE.Day)
                offer.BuyNumber = 0;
    }

    /// <summary>
    /// Nothing changes before the server answers. Price and awards are both multiplied: 3 of an
    /// offer costing 20 consume 60.
    /// </summary>
    public void Buy(BPShopData offer, uint count) =>
        Hall.Ask(new CSReqExchangePassportGoods { Id = offer.Data.Id, Count = count }, (CSRspExchangePassportGoods sold) =>
        {
            AwardConsumeHandler.Consume(new Consume { Id = offer.Consume.Id, Count = offer.Consume.Count * count });
            // These are totals that replace the known counts, not additions.
            foreach (var entry in sold.BuyData)
                _all.Find(known => known.Data.Id == entry.Id)?.BuyNumber = entry.Count;
            AwardConsumeHandler.Give([.. offer.Data.Awards.Select(award => new Award(award) { Count = award.Count * count })]);
            pass.NtfPassportShopDlg.Invoke();
        }, once: true);
}
