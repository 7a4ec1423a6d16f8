/*
 * Keeps a list of goods with limited time and acts when Check finds that some have run out. Ended
 * goods move from _watched to _ended, Replace fills their place in the player's look, and Return
 * asks the server to take them away. They stay in the bag until the server's answer names them.
 * GoodsIntake adds entries through Watch and drops them through Forget when a trial turns into
 * ownership.
 */
namespace Mirevo.Client.Economy;

/// <summary>
/// Watches what the player has only for a while. When it ends, something else takes its place, and the server removes it.
/// </summary>
sealed class LentGoods(BagDataMgr bag)
{
    const double CheckPeriod = .5;

    readonly List<GoodsData> _watched = [];
    /// <summary>
    /// Holds entries only while Check runs, which empties it at the end.
    /// </summary>
    readonly List<GoodsData> _ended = [];

    /// <summary>
    /// It is 0 until the first check, which therefore doesn't wait for CheckPeriod.
    /// </summary>
    double _lastCheck;

    public void Watch(GoodsData? goods)
    {
        if (goods != null && !_watched.Contains(goods))
            _watched.Add(goods);
    }

    public void Forget(GoodsData? goods)
    {
        if (goods != null)
            _watched.Remove(goods);
    }

    public void Clear() => _watched.Clear();

    public void Check()
    {
        if (_watched.Count == 0 || _lastCheck != 0 && Time.Real - _lastCheck < CheckPeriod)
            return;
        _lastCheck = Time.Real;
        // Runs backwards, as RemoveAt moves the later entries down and a forward loop would skip
        // one.
        for (var i = _watched.Count - 1; i >= 0; i--)
        {
            var goods = _watched[i];
            // An ExpireTime of 0 means there is no end to wait for, except for a coupon, whose end
            // comes from its row.
            if (goods.ExpireTime == 0 && !IsExpiringCoupon(goods))
                _watched.RemoveAt(i);
            else if (HasEnded(goods))
            {
                _watched.RemoveAt(i);
                _ended.Add(goods);
            }
        }
        if (_ended.Count == 0)
            return;
        bag.Expired.Add(_ended.Select(static goods => goods.ID));
        // A coupon that ended by its row has an ExpireTime of 0 and gets no replacement.
        foreach (var goods in _ended)
            if (goods.ExpireTime != 0)
                Replace(goods);
        Return(_ended);
        // Cleared only after Return, whose query reads the list lazily and would find nothing in
        // an empty one.
        _ended.Clear();
        bag.NotifyDataChange();
        bag.NotifyExpGoodsExpired();
    }

    /// <summary>Puts something else in the place of expired goods that were in use.</summary>
    public void Replace(GoodsData? goods)
    {
        if (goods == null)
            return;
        // Used.Of drops goods that are no longer valid, so a count of 0 means that nothing usable
        // is left in use. That gap is filled only if the type has a row with a MinSetCount other
        // than 0.
        if (goods.Type == ITEMTYPE.ChessPlayerModel)
            ReplaceSkin(goods);
        else if (bag.Shown[goods.Type]?.Id == goods.ID)
            ReplaceShown(goods.Type);
        else if (bag.Used.Of(goods.Type).Count == 0 && CfgDataMgr.GetGoodsCfgData(goods.Type) is { MinSetCount: not 0 })
            bag.Used.Use(bag.Owned.FirstValid(goods.Type));
    }

    /// <summary>Asks the server to take expired goods away.</summary>
    public void Return(IEnumerable<GoodsData> ended)
    {
        var ids = ended.Select(static goods => new CSDTItemID { Id = goods.ID, InstanceId = goods.InstanceId });
        Hall.Ask(new CSReqRemoveExpireItem { Ids = { ids } }, (CSRspRemoveExpireItem removed) =>
        {
            foreach (var id in removed.RemoveIds)
                bag.RemoveGoods(id.Id, id.InstanceId);
            bag.Expired.Add(removed.RemoveIds.Select(static id => id.Id));
            bag.NotifyDataChange();
        });
    }

    /// <summary>A coupon whose period is in its row.</summary>
    public static bool IsExpiringCoupon(GoodsData goods) => goods is { Type: ITEMTYPE.DeductionMall, BaseData.ExpireAutoRemove: true };

    /// <summary>
    /// Without ExpireAutoRemove goods don't end here. With an ExpireTime set, a RemainTime of 0 has
    /// ended and 1 has not.
    /// </summary>
    static bool HasEnded(GoodsData goods) =>
        goods.BaseData is { ExpireAutoRemove: true } && (goods.ExpireTime == 0 ? goods.IsExpire : goods.RemainTime < 1);

    void ReplaceSkin(GoodsData skin)
    {
        var avatars = bag.Avatars;
        if (avatars.Used() is { } used && used.ID == skin.ParentId)
        {
            // Use is called even for the same avatar, because the player's record is a separate
            // object and would keep the old skin. If the result is 0, the usable avatar with the
            // smallest id takes over.
            if (used.RandomOneSkinId(bSmallId: true) != 0)
                avatars.Use(used);
            else if (avatars.All(isUsable: true).MinBy(static avatar => avatar.ID) is { } other)
                avatars.Use(other);
        }
        else if (avatars.Find(skin.ParentId) is { } owner && owner.CurrentSkinId == skin.ID)
            owner.RandomOneSkinId(bSmallId: true);
    }

    /// <summary>
    /// Prefers what is already in use, then any valid goods of the type, which are put in use
    /// first, and otherwise shows id 0.
    /// </summary>
    void ReplaceShown(ITEMTYPE type)
    {
        if (bag.Used.FirstOf(type) is { } used)
            bag.SetGoodsShowing(used);
        else if (bag.Owned.FirstValid(type) is { } other)
        {
            bag.Used.Use(other);
            bag.SetGoodsShowing(other);
        }
        else
            bag.Shown.Show(type, 0);
    }
}
