namespace Mirevo.Client.Economy;

/// <summary>Marks what came since the login and hasn't been looked at.</summary>
/// <param name="changed">Something came, or has been looked at.</param>
sealed class FreshGoods(OwnedGoods owned, OwnAvatars avatars, Signal changed)
{
    readonly Dictionary<ITEMTYPE, HashSet<uint>> _marks = [];

    /// <summary>Marks an award, if the player can do something with it.</summary>
    public void Mark(GoodsData? goods)
    {
        if (goods == null || BagDataMgr.IsSellItemTypes(goods.Type) && !goods.CanSell)
            return;
        if (IsWornByAvatars(goods.Type) && goods.BelongChessPlayerIds is { Count: > 0 } wearers && !wearers.Exists(CanWearNow))
            return;
        Mark(goods.Type, goods.ID);
    }

    public void Mark(ITEMTYPE type, uint id)
    {
        if (!ABHelper.IsHideWhiteResByID(id))
            return;
        if (!_marks.TryGetValue(type, out var ids))
            _marks[type] = ids = [];
        if (ids.Add(id))
            changed.Invoke();
    }

    public bool Contains(uint id)
    {
        foreach (var ids in _marks.Values)
            if (ids.Contains(id))
                return true;
        return false;
    }

    public int CountOf(ITEMTYPE type) => _marks.TryGetValue(type, out var ids) ? ids.Count : 0;

    /// <summary>Of the marked things, those of which the player could sell one.</summary>
    public int SellableOf(ITEMTYPE type) =>
        _marks.TryGetValue(type, out var ids) ? ids.Count(id => owned.Find(id) is { CanSellCount: > 0 }) : 0;

    public void Unmark(uint id)
    {
        var found = false;
        foreach (var ids in _marks.Values)
            found |= ids.Remove(id);
        if (found)
            changed.Invoke();
    }

    public void Unmark(params ReadOnlySpan<ITEMTYPE> types)
    {
        var found = false;
        foreach (var type in types)
            found |= _marks.Remove(type);
        if (found)
            changed.Invoke();
    }

    public void Clear()
    {
        _marks.Clear();
        changed.Invoke();
    }

    static bool IsWornByAvatars(ITEMTYPE type) => type is ITEMTYPE.ChessEffects or ITEMTYPE.ChessCombineEffect or ITEMTYPE.StreakWinTooltip
        or ITEMTYPE.ChessPlayerWear or ITEMTYPE.ChessPlayerWeapon or ITEMTYPE.ChessPlayerRide;

    /// <summary>The player has the avatar, or everybody sees it in the bag only once it is owned.</summary>
    bool CanWearNow(uint avatar) =>
        avatars.Find(avatar)?.CurrentSkinData is { } skin && (skin.IsBagOwn || skin.BaseData is { BackpackDisplay: false });
}
