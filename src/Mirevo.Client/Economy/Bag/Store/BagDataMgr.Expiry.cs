namespace Mirevo.Client.Economy;

/// <summary>Watches what the player has only for a while. When it ends, something else takes its place, and the server removes it.</summary>
public partial class BagDataMgr
{
    const double CheckPeriod = .5;
    const float LongestWait = 5;

    /// <summary>Something has expired.</summary>
    public readonly Signal ExpGoodsExpiredDlg = new();

    readonly List<GoodsData> _expGoodsDatas = [];
    readonly List<GoodsData> _expRemoveList = [];

    double _preCheckExpTime;

    public void NotifyExpGoodsExpired() => ExpGoodsExpiredDlg.Invoke();

    public void AddGoodsToExp(GoodsData? gd)
    {
        if (gd != null && !_expGoodsDatas.Contains(gd))
            _expGoodsDatas.Add(gd);
    }

    public void RemoveGoodsFromExp(GoodsData? gd)
    {
        if (gd != null)
            _expGoodsDatas.Remove(gd);
    }

    public void CheckExpGoods()
    {
        if (_expGoodsDatas.Count == 0 || _preCheckExpTime != 0 && Time.Real - _preCheckExpTime < CheckPeriod)
            return;
        _preCheckExpTime = Time.Real;
        for (var i = _expGoodsDatas.Count - 1; i >= 0; i--)
        {
            var goods = _expGoodsDatas[i];
            if (goods.ExpireTime == 0 && !IsExpiringCoupon(goods))
                _expGoodsDatas.RemoveAt(i);
            else if (HasEnded(goods))
            {
                _expGoodsDatas.RemoveAt(i);
                _expRemoveList.Add(goods);
            }
        }
        if (_expRemoveList.Count == 0)
            return;
        AddToExpTimeoutNeedShow(_expRemoveList.ConvertAll(goods => goods.ID));
        foreach (var goods in _expRemoveList)
            if (goods.ExpireTime != 0)
                CheckExpExpiredGoods(goods);
        ReqRemoveExpiredGoods(_expRemoveList);
        _expRemoveList.Clear();
        NotifyDataChange();
        NotifyExpGoodsExpired();
    }

    /// <summary>Puts something else in the place of expired goods that were in use.</summary>
    public void CheckExpExpiredGoods(GoodsData? data)
    {
        if (data == null)
            return;
        if (data.Type == ITEMTYPE.ChessPlayerModel)
            ReplaceSkin(data);
        else if (GetGoodsShowing(data.Type)?.Id == data.ID)
            ReplaceShown(data.Type);
        else if (GetUsingGoodsIds(data.Type).Count == 0 && CfgDataMgr.GetGoodsCfgData(data.Type) is { MinSetCount: not 0 })
            SetGoodsUsing(FirstValid(data.Type));
    }

    public void ReqRemoveExpiredGoods(IList<GoodsData> ids)
    {
        UIScreenLock.Add(CSMsgID.ReqRemoveExpireItem, LongestWait, true);
        var expired = ids.Select(goods => new CSDTItemID { Id = goods.ID, InstanceId = goods.InstanceId });
        HallConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqRemoveExpireItem, new CSReqRemoveExpireItem { Ids = { expired } }), RspRemoveExpiredGoods);
    }

    void RspRemoveExpiredGoods(CSTcpMsg? msg)
    {
        UIScreenLock.Remove(CSMsgID.ReqRemoveExpireItem);
        if (msg == null)
            UIPopupTips.ShowTimeOut();
        if (msg?.Rsp is not { ErrCode: RESULT.Success, RemoveExpireItem: { } removed })
            return;
        foreach (var id in removed.RemoveIds)
            RemoveGoods(id.Id, id.InstanceId);
        AddToExpTimeoutNeedShow([.. removed.RemoveIds.Select(id => id.Id)]);
        NotifyDataChange();
    }

    /// <summary>A coupon whose period is in its row.</summary>
    static bool IsExpiringCoupon(GoodsData goods) => goods is { Type: ITEMTYPE.DeductionMall, BaseData.ExpireAutoRemove: true };

    static bool HasEnded(GoodsData goods) =>
        goods.BaseData is { ExpireAutoRemove: true } && (goods.ExpireTime == 0 ? goods.IsExpire : goods.RemainTime < 1);

    void ReplaceSkin(GoodsData skin)
    {
        if (GetUsingChessPlayer() is { } used && used.ID == skin.ParentId)
        {
            if (used.RandomOneSkinId(bSmallId: true) != 0)
                WearAvatar(used);
            else if (GetChessPlayerShowDatas(bMust: true).MinBy(avatar => avatar.ID) is { } other)
                WearAvatar(other);
        }
        else if (GetChessPlayer(skin.ParentId) is { } owner && owner.CurrentSkinId == skin.ID)
            owner.RandomOneSkinId(bSmallId: true);
    }

    void ReplaceShown(ITEMTYPE type)
    {
        if (GetGoodsData(GetUsingGoodsIds(type).MinBy(one => one.Id)) is { } used)
            SetGoodsShowing(used);
        else if (FirstValid(type) is { } other)
        {
            SetGoodsUsing(other);
            SetGoodsShowing(other);
        }
        else
            SetGoodsShowing(type, 0);
    }

    GoodsData? FirstValid(ITEMTYPE type) => GetGoodsDatas(type, bSort: true).Find(goods => goods.IsValid);
}
