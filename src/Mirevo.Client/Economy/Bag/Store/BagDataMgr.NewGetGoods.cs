namespace Mirevo.Client.Economy;

/// <summary>What came since the login and hasn't been looked at.</summary>
public partial class BagDataMgr
{
    /// <summary>Marks an award, if the player can do something with it.</summary>
    public void AddNewGetGoods(GoodsData? gd)
    {
        if (gd == null || IsSellItemTypes(gd.Type) && !gd.CanSell)
            return;
        if (IsWornByAvatars(gd.Type) && gd.BelongChessPlayerIds is { Count: > 0 } wearers && !wearers.Exists(CanWearNow))
            return;
        AddNewGetGoods(gd.Type, gd.ID);
    }

    public void AddNewGetGoods(ITEMTYPE tp, uint id)
    {
        if (!ABHelper.IsHideWhiteResByID(id))
            return;
        if (!_newGetGoods.TryGetValue(tp, out var ids))
            _newGetGoods[tp] = ids = [];
        if (ids.Add(id))
            NotifyNewGetGoodsChange();
    }

    public bool IsNewGetGoods(uint id)
    {
        foreach (var ids in _newGetGoods.Values)
            if (ids.Contains(id))
                return true;
        return false;
    }

    public void RemoveNewGetGoods(uint id)
    {
        var found = false;
        foreach (var ids in _newGetGoods.Values)
            found |= ids.Remove(id);
        if (found)
            NotifyNewGetGoodsChange();
    }

    public void RemoveNewGetGoods(ITEMTYPE tp)
    {
        if (_newGetGoods.Remove(tp))
            NotifyNewGetGoodsChange();
    }

    public void RemoveAllNewGetGoods()
    {
        _newGetGoods.Clear();
        NotifyNewGetGoodsChange();
    }

    public void SetSellNewGoodsToGotGoods() => Forget(CanSellItemTypes);

    public void SetPropsNewGoodsToGotGoods() => Forget(PropsItemTypes);

    public int GetNewGetGoodsCnt(ITEMTYPE tp) => _newGetGoods.TryGetValue(tp, out var ids) ? ids.Count : 0;

    /// <summary>Counted by the red points of the tool bar.</summary>
    public int GetAllNewGetGoodsCnt() => _bagShowTypes.Sum(GetNewGetGoodsCnt);

    public int GetAllPropsNewGoodsCnt() => PropsItemTypes.Sum(GetNewGetGoodsCnt);

    /// <summary>Of the newly got things, those of which the player could sell one.</summary>
    public int GetSellNewGoodsCnt(ITEMTYPE tp) =>
        _newGetGoods.TryGetValue(tp, out var ids) ? ids.Count(id => GetGoodsData(id) is { CanSellCount: > 0 }) : 0;

    public int GetAllSellNewGoodsCnt() => _bagShowTypes.Sum(GetSellNewGoodsCnt);

    public int GetAllCanSellNewGoodsCnt() => CanSellItemTypes.Sum(GetSellNewGoodsCnt);

    static bool IsWornByAvatars(ITEMTYPE type) => type is ITEMTYPE.ChessEffects or ITEMTYPE.ChessCombineEffect or ITEMTYPE.StreakWinTooltip
        or ITEMTYPE.ChessPlayerWear or ITEMTYPE.ChessPlayerWeapon or ITEMTYPE.ChessPlayerRide;

    /// <summary>The player has the avatar, or everybody sees it in the bag only once it is owned.</summary>
    bool CanWearNow(uint avatar) => GetChessPlayer(avatar)?.CurrentSkinData is { } skin && (skin.IsBagOwn || skin.BaseData is { BackpackDisplay: false });

    void Forget(ITEMTYPE[] types)
    {
        var found = false;
        foreach (var type in types)
            found |= _newGetGoods.Remove(type);
        if (found)
            NotifyNewGetGoodsChange();
    }
}
