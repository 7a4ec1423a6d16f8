namespace Mirevo.Client.Economy;

/// <summary>What the player has in use. Of some types that can be several.</summary>
/// <param name="changed">Something else is in use.</param>
sealed class GoodsInUse(OwnedGoods owned, OwnAvatars avatars, ShownGoods shown, Signal<GoodsData?> changed)
{
    /// <summary>By type, the oldest first.</summary>
    readonly Dictionary<ITEMTYPE, List<GoodsIds>> _used = [];

    /// <summary>If the type is full, the oldest one goes.</summary>
    public void Use(ITEMTYPE type, uint id, string instanceId = "")
    {
        var used = _used.ListOf(type);
        if (used.Exists(one => one.IsEqual(id, instanceId)))
            return;
        if (CfgDataMgr.GetGoodsCfgData(type) is { } row && used.Count > 0 && used.Count >= row.MaxSetCount)
            used.RemoveAt(0);
        used.Add(new GoodsIds(id, instanceId));
        changed.Invoke(null);
    }

    public void Use(GoodsData? goods)
    {
        if (goods != null)
            Use(goods.Type, goods.ID, goods.InstanceId);
    }

    public void Free(GoodsData? goods)
    {
        if (goods == null)
            return;
        var used = _used.ListOf(goods.Type);
        if (used.FindIndex(one => one.IsEqual(goods.ID, goods.InstanceId)) is >= 0 and var place)
            used.RemoveAt(place);
        if (shown[goods.Type]?.Id == goods.ID)
            shown.Hide(goods.Type);
    }

    /// <summary>Without what the player no longer has.</summary>
    public List<GoodsIds> Of(ITEMTYPE type)
    {
        if (!_used.TryGetValue(type, out var used))
            return [];
        used.RemoveAll(one => owned.Find(one) is not { IsValid: true });
        return used;
    }

    public GoodsData? FirstOf(ITEMTYPE type) => owned.Find(Of(type).MinBy(static one => one.Id));

    public bool Contains(uint id, string instanceId)
    {
        var type = CfgDataMgr.Instance.GetItemType(id);
        return BagDataMgr.IsChessPlayerOwn(type)
            ? avatars.Find(CfgDataMgr.Instance.GetGoodsParentId(id))?.IsGoodsUsing(id, instanceId) == true
            : _used.TryGetValue(type, out var used) && used.Exists(one => one.IsEqual(id, instanceId));
    }

    /// <summary>Whether one more of this type can be in use.</summary>
    /// <param name="tell">Tells the player why not.</param>
    public bool CanUse(ITEMTYPE type, uint id, string instanceId, bool tell) =>
        IsAllowed(GoodsCtrlCheck.CheckCanEquip, "Bag_26", type, id, instanceId, tell);

    /// <summary>Whether one of this type can be taken off.</summary>
    /// <inheritdoc cref="CanUse"/>
    public bool CanFree(ITEMTYPE type, uint id, string instanceId, bool tell) =>
        IsAllowed(GoodsCtrlCheck.CheckCanCancelEquip, "Bag_27", type, id, instanceId, tell);

    public void Clear() => _used.Clear();

    bool IsAllowed(Func<ITEMTYPE, int, bool> rule, string reason, ITEMTYPE type, uint id, string instanceId, bool tell)
    {
        int? used = BagDataMgr.IsChessPlayerOwn(type)
            ? owned.Find(id, instanceId) is { } goods ? avatars.Find(goods.ParentId)?.GetUsingGoodsCnt(type) : null
            : Of(type).Count;
        if (used is { } count && rule(type, count))
            return true;
        if (tell && Localization.GetText(reason, Localization.Within(GoodsData.TypeName(type))) is { Length: > 0 } text)
            UIPopupTips.Show(text);
        return false;
    }
}
