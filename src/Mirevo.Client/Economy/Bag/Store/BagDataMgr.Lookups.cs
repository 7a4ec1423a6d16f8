namespace Mirevo.Client.Economy;

public partial class BagDataMgr
{
    /// <summary>All avatars, owned or not, in the order of the table.</summary>
    readonly List<GoodsDataChessPlayer> _chessPlayers = [];

    /// <param name="instanceId">Empty for everything that stacks.</param>
    /// <returns>Null if the player doesn't have it.</returns>
    public GoodsData? GetGoodsData(uint id, string instanceId = "")
    {
        foreach (var goods in _goodsDatas)
            if (goods.ID == id && goods.InstanceId == instanceId)
                return goods;
        return null;
    }

    public GoodsData? GetGoodsData(GoodsIds? gid) => gid == null ? null : GetGoodsData(gid.Id, gid.InstanceId);

    public int GetGoodsCount(uint id, string instanceId = "") => GetGoodsData(id, instanceId)?.Count ?? 0;

    /// <summary>The player has it, and not only for a while.</summary>
    public bool IsOwnedForGood(uint id) => GetGoodsData(id) is { IsForGood: true };

    public GoodsIds? GetIdFromData(GoodsData? goodsData) => goodsData == null ? null : new GoodsIds(goodsData.ID, goodsData.InstanceId);

    /// <returns>The bag's own list, which changes with it.</returns>
    public List<GoodsData> GetGoodsDatas(ITEMTYPE tp, bool bSort)
    {
        if (!_goodsDic.TryGetValue(tp, out var goods))
            return [];
        if (bSort)
            goods.Sort((a, b) => a.ID.CompareTo(b.ID));
        return goods;
    }

    /// <summary>How many of a currency or another type the player has for good.</summary>
    public int GetGoodsCountByType(ITEMTYPE tp)
    {
        var sum = 0;
        if (_goodsDic.TryGetValue(tp, out var all))
            foreach (var goods in all)
                if (goods.IsForGood)
                    sum += goods.Count;
        return sum;
    }

    public GoodsDataChessPlayer? GetChessPlayer(uint id) => _chessPlayers.Find(avatar => avatar.ID == id);

    /// <param name="bMust">Only those that the player can use.</param>
    public List<GoodsDataChessPlayer> GetChessPlayerShowDatas(bool bMust) => _chessPlayers.FindAll(avatar => !bMust || avatar.IsCanUsing);

    /// <summary>What the player has of one type for an avatar.</summary>
    public List<GoodsData> GetChessPlayerDecorate(uint id, ITEMTYPE tp) => GetGoodsDatas(tp, false).FindAll(goods => goods.ParentId == id);

    /// <summary>The avatar that shows this skin.</summary>
    public GoodsDataChessPlayer? GetGoodsDataChessPlayer(GoodsData goods) => _chessPlayers.Find(avatar => avatar.CurrentSkinData?.ID == goods.ID);

    /// <summary>Boards to show, as new objects without a count.</summary>
    /// <param name="bMust">Only those that the player has.</param>
    public List<GoodsData> GetSceneShowDatas(bool bMust) =>
        GoodsData.Create(ITEMTYPE.Scene, onlyOne: false)?.FindAll(board => !bMust || GetGoodsCount(board.ID) >= 1) ?? [];

    /// <summary>Coupons for the pass that are good now.</summary>
    /// <param name="bSort">The smallest first.</param>
    public List<GoodsDataDeduction> GetDeductionGoodsDatas(DEDUCTIONTYPE tp, bool bSort)
    {
        var now = Util.GetSvrDateTimeStamp();
        var coupons = GetGoodsDatas(ITEMTYPE.DeductionCoupon, false).OfType<GoodsDataDeduction>()
            .Where(coupon => coupon.PropData?.DeductionType == tp && now >= coupon.EffectBeginTime && now < coupon.EffectEndTime);
        return [.. bSort ? coupons.OrderBy(coupon => coupon.DeductionNum).ThenBy(coupon => coupon.EffectEndTime) : coupons];
    }

    public List<GoodsDataMallDeduction> GetDeductionMallGoodsDatas(DEDUCTIONTYPE tp)
    {
        var coupons = new List<GoodsDataMallDeduction>();
        foreach (var goods in GetGoodsDatas(ITEMTYPE.DeductionMall, false))
        {
            if (goods is GoodsDataMallDeduction { PropData: not null } coupon)
                coupons.Add(coupon);
            else
                Log.Error($"The coupon {goods.ID} has no row in the table of props, so it takes nothing off.");
        }
        return coupons;
    }

    public bool GetHasCandyBuffStart(out long candyEndTime) => IsRunning(SelfPlayerInfo.PlayerInfo.candyBonus, out candyEndTime);

    public bool GetHasEXPBuffStart(out long expEndTime) => IsRunning(SelfPlayerInfo.PlayerInfo.expBonus, out expEndTime);

    static bool IsRunning(IDictionary<uint, long> bonuses, out long end)
    {
        end = bonuses.Count > 0 ? bonuses.Values.Max() : 0;
        return end > Util.GetSvrUtcTime();
    }
}
