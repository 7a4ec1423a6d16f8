namespace Mirevo.Client.Economy;

/// <summary>What the pass sells, mostly for its own coins.</summary>
public partial class BattlePassportMgr
{
    /// <summary>Raised when something was bought.</summary>
    public readonly Signal NtfPassportShopDlg = new();

    List<BPShopData> _passportShopDatas = [];

    /// <summary>Without what can't be paid, because this edition doesn't sell donuts.</summary>
    public IEnumerable<BPShopData> GetShopDatas() => _passportShopDatas
        .Where(offer => PayManager.PayOpened || CfgDataMgr.Instance.GetItemType(offer.Consume.Id) != ITEMTYPE.Diamond)
        .OrderBy(offer => offer.Data.SortId);

    public void ReqPasportShopExchange(BPShopData offer, uint count) =>
        Hall.Ask(new CSReqExchangePassportGoods { Id = offer.Data.Id, Count = count }, (CSRspExchangePassportGoods sold) =>
        {
            AwardConsumeHandler.Consume(new Consume { Id = offer.Consume.Id, Count = offer.Consume.Count * count });
            foreach (var entry in sold.BuyData)
                _passportShopDatas.Find(known => known.Data.Id == entry.Id)?.BuyNumber = entry.Count;
            AwardConsumeHandler.Give([.. offer.Data.Awards.Select(award => new Award(award) { Count = award.Count * count })]);
            NtfPassportShopDlg.Invoke();
        }, once: true);

    void InitShop(CSDTPassport pass) => _passportShopDatas =
    [
        .. CfgDataMgr.Instance.GetBattlePassportShopDatas()
            .Where(row => row.SeasonId == Period && row is { Consumes.Count: > 0, Awards.Count: > 0 })
            .Select(row => new BPShopData(row) { BuyNumber = pass.BuyData.FirstOrDefault(entry => entry.Id == row.Id)?.Count ?? 0 }),
    ];
}
