namespace Mirevo.Client.Economy;

/// <summary>
/// Two kinds of marks for new things. A thing is new if the player has never had it. It was newly got if it came since the login and hasn't
/// been looked at. And what has expired.
/// </summary>
public partial class BagDataMgr
{
    /// <summary>Something is new, or no longer.</summary>
    public readonly Signal BagNewGoodsChangeDlg = new();

    /// <summary>Something was newly got, or has been looked at.</summary>
    public readonly Signal NewGetGoodsDlg = new();

    /// <summary>Something has expired.</summary>
    public readonly Signal ExpGoodsExpiredDlg = new();

    public int GetAllNewGoodsInBagShow => _bagShowTypes.Sum(GetNewGoodsCnt);

    /// <summary>Red points of the player's own page.</summary>
    public int GeneralSettingRedPointCnt => _generalSettingTypes.Sum(GetNewGoodsCnt);

    public int GetHallMainPortraitRedPointCnt =>
        GetNewGoodsCnt(ITEMTYPE.ChessPlayerModel) + GetNewGoodsCnt(ITEMTYPE.Scene) + GeneralSettingRedPointCnt + GetAllNewGetGoodsCnt();

    public void NotifyBagNewGoodsChange() => BagNewGoodsChangeDlg.Invoke();

    public void NotifyNewGetGoodsChange() => NewGetGoodsDlg.Invoke();

    public void NotifyExpGoodsExpired() => ExpGoodsExpiredDlg.Invoke();

    public void InitGotGoods() => New.Load();

    public void SaveGotGoods() => New.Save();

    /// <summary>The player has seen it.</summary>
    public void AddToGotGoods(uint id, string insId, bool bSave) => New.Unmark(id, insId, bSave);

    public void AddToNewGoods(ITEMTYPE tp, uint id, string insId) => New.Mark(tp, id, insId);

    public bool IsNewGoods(uint id, string insId) => Owned.Find(id, insId) is { } goods && New.Contains(goods);

    public int GetNewGoodsCnt(ITEMTYPE tp) => New.CountOf(tp);

    /// <summary>The player has seen everything of this type.</summary>
    public void SetNewGoodsToGotGoods(ITEMTYPE tp) => New.Unmark(tp);

    public void SetAllNewGoodsToGotGoods() => New.UnmarkAll();

    /// <inheritdoc cref="FreshGoods.Mark(GoodsData)"/>
    public void AddNewGetGoods(GoodsData? gd) => Fresh.Mark(gd);

    public void AddNewGetGoods(ITEMTYPE tp, uint id) => Fresh.Mark(tp, id);

    public bool IsNewGetGoods(uint id) => Fresh.Contains(id);

    public void RemoveNewGetGoods(uint id) => Fresh.Unmark(id);

    public void RemoveNewGetGoods(ITEMTYPE tp) => Fresh.Unmark(tp);

    public void RemoveAllNewGetGoods() => Fresh.Clear();

    public void SetSellNewGoodsToGotGoods() => Fresh.Unmark(CanSellItemTypes);

    public void SetPropsNewGoodsToGotGoods() => Fresh.Unmark(PropsItemTypes);

    public int GetNewGetGoodsCnt(ITEMTYPE tp) => Fresh.CountOf(tp);

    /// <summary>Counted by the red points of the tool bar.</summary>
    public int GetAllNewGetGoodsCnt() => _bagShowTypes.Sum(Fresh.CountOf);

    public int GetAllPropsNewGoodsCnt() => PropsItemTypes.Sum(Fresh.CountOf);

    /// <summary>Of the newly got things, those of which the player could sell one.</summary>
    public int GetSellNewGoodsCnt(ITEMTYPE tp) => Fresh.SellableOf(tp);

    public int GetAllSellNewGoodsCnt() => _bagShowTypes.Sum(Fresh.SellableOf);

    public int GetAllCanSellNewGoodsCnt() => CanSellItemTypes.Sum(Fresh.SellableOf);

    public void AddGoodsToExp(GoodsData? gd) => Lent.Watch(gd);

    public void RemoveGoodsFromExp(GoodsData? gd) => Lent.Forget(gd);

    public void CheckExpGoods() => Lent.Check();

    /// <inheritdoc cref="LentGoods.Replace"/>
    public void CheckExpExpiredGoods(GoodsData? data) => Lent.Replace(data);

    public void ReqRemoveExpiredGoods(IList<GoodsData> ids) => Lent.Return(ids);

    /// <inheritdoc cref="ExpiredGoods.Load"/>
    public void LoadExpTimeoutNeedShowDatas() => Expired.Load();

    public void AddToExpTimeoutNeedShow(uint id) => Expired.Add(id);

    public void AddToExpTimeoutNeedShow(IList<uint> ids) => Expired.Add(ids);

    public void SaveExpTimeoutNeedShowDatas() => Expired.Save();

    /// <inheritdoc cref="ExpiredGoods.Take"/>
    public List<GoodsData> GetExpTimeoutNeedShowDatas() => Expired.Take();
}
