namespace Mirevo.Client.Economy;

/// <summary>What the player has, what comes and what goes.</summary>
public partial class BagDataMgr
{
    /// <inheritdoc cref="GoodsIntake.Add(CSDTItem)"/>
    public int AddGoods(CSDTItem? item) => _intake.Add(item);

    /// <summary>Adds an award. Call it through <see cref="AwardConsumeHandler"/>.</summary>
    public int AddGoods(Award? awd) => _intake.Add(awd);

    /// <param name="cnt">Negative to take something away.</param>
    public int AddGoods(uint id, string instanceId, int cnt) => _intake.Add(id, instanceId, cnt);

    /// <inheritdoc cref="GoodsIntake.Add(GoodsData)"/>
    public void AddGoods(GoodsData gd) => _intake.Add(gd);

    public void RemoveGoods(GoodsData? gd) => _intake.Remove(gd);

    public void RemoveGoods(uint id, string insId) => _intake.Remove(Owned.Find(id, insId));

    /// <summary>Takes what the server has taken. Call it through <see cref="AwardConsumeHandler"/>.</summary>
    public int ConsumeGoods(Consume? cos) => _intake.Consume(cos);

    /// <summary>Called when something enters the bag for the first time. New things wait until the player chooses them.</summary>
    public void TryToAutoEquip(ITEMTYPE tp, uint id) { }

    /// <param name="instanceId">Empty for everything that stacks.</param>
    /// <returns>Null if the player doesn't have it.</returns>
    public GoodsData? GetGoodsData(uint id, string instanceId = "") => Owned.Find(id, instanceId);

    public GoodsData? GetGoodsData(GoodsIds? gid) => Owned.Find(gid);

    public int GetGoodsCount(uint id, string instanceId = "") => Owned.Find(id, instanceId)?.Count ?? 0;

    /// <summary>The player has it, and not only for a while.</summary>
    public bool IsOwnedForGood(uint id) => Owned.Find(id) is { IsForGood: true };

    public GoodsIds? GetIdFromData(GoodsData? goodsData) => goodsData == null ? null : new GoodsIds(goodsData.ID, goodsData.InstanceId);

    /// <returns>The bag's own list, which changes with it.</returns>
    public List<GoodsData> GetGoodsDatas(ITEMTYPE tp, bool bSort) => Owned.OfType(tp, bSort);

    /// <summary>How many of a currency or another type the player has for good.</summary>
    public int GetGoodsCountByType(ITEMTYPE tp) => Owned.CountOf(tp);

    /// <summary>What the player has of one type for an avatar.</summary>
    public List<GoodsData> GetChessPlayerDecorate(uint id, ITEMTYPE tp) => Owned.OfType(tp).FindAll(goods => goods.ParentId == id);

    /// <summary>Boards to show, as new objects without a count.</summary>
    /// <param name="bMust">Only those that the player has.</param>
    public List<GoodsData> GetSceneShowDatas(bool bMust) =>
        GoodsData.Create(ITEMTYPE.Scene, onlyOne: false)?.FindAll(board => !bMust || GetGoodsCount(board.ID) >= 1) ?? [];

    /// <inheritdoc cref="BagLists.Sellable(OwnedGoods, ITEMTYPE, ITEMQUALITY)"/>
    public List<GoodsData> GetCurSellGoodsData(ITEMTYPE tp, ITEMQUALITY quality) => BagLists.Sellable(Owned, tp, quality);

    /// <inheritdoc cref="BagLists.Sellable(IEnumerable{GoodsData}, HashSet{uint}, ITEMQUALITY)"/>
    public List<GoodsData> GetCanSellGoodsDatas(List<GoodsData> datas, HashSet<uint> onceIds, ITEMQUALITY quality) =>
        BagLists.Sellable(datas, onceIds, quality);

    public List<uint> GetGoodsIds(ITEMTYPE tp, ITEMQUALITY curQuality) =>
        BagLists.Sellable(Owned, tp, BagLists.AnyIfNone(curQuality)).ConvertAll(static goods => goods.ID);

    public List<GoodsIds> GetAllGoodsIds(ITEMTYPE tp, ITEMQUALITY curQuality) =>
        BagLists.Sellable(Owned, tp, BagLists.AnyIfNone(curQuality)).ConvertAll(static goods => new GoodsIds(goods.ID, goods.InstanceId));

    public List<GoodsData> GetPropsGoodsDatas(bool onlyVisible) => BagLists.Props(Owned, onlyVisible);

    /// <inheritdoc cref="BagLists.PropRows"/>
    public BagPropsData? GetCurrentGoodsData(BagPropsData? bagPropsData, out List<BagPropsData>? listItems) =>
        BagLists.PropRows(Owned, bagPropsData, out listItems);

    /// <inheritdoc cref="BagLists.PassCoupons"/>
    public List<GoodsDataDeduction> GetDeductionGoodsDatas(DEDUCTIONTYPE tp, bool bSort) => BagLists.PassCoupons(Owned, tp, bSort);

    public List<GoodsDataMallDeduction> GetDeductionMallGoodsDatas(DEDUCTIONTYPE tp) => BagLists.MallCoupons(Owned);
}
