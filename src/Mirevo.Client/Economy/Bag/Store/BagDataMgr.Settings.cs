namespace Mirevo.Client.Economy;

/// <summary>Requests that put goods in use, or take them off.</summary>
public partial class BagDataMgr
{
    const double TimeBetweenSettings = .1;

    /// <summary>Something was taken off.</summary>
    public readonly Signal<uint> CancelSettingDlg = new();

    readonly List<uint> _queueSettingGoods = [];

    double _preReqGoodsSetting;

    /// <summary>Puts goods in use, and shows them if there can be only one of their type.</summary>
    public void ReqGoodsSetting(uint id, CSTcpMsg.Callback? callback, bool bShowTips)
    {
        _preReqGoodsSetting = Time.Real;
        Hall.Ask(new CSReqSetItem { ItemId = id }, () => TakeSetting(id, bShowTips), ended: callback);
    }

    /// <summary>Does the same for several goods, one after the other.</summary>
    public void ReqQueueGoodsSetting(uint id)
    {
        if (!_queueSettingGoods.Contains(id))
            _queueSettingGoods.Add(id);
    }

    /// <param name="canRepeat">Ignored: no question is dropped.</param>
    public void ReqGoodsCancelSetting(uint id, CSTcpMsg.Callback? callback, bool bShowTips, bool canRepeat) =>
        Hall.Ask(new CSReqUnsetItem { ItemId = id }, (CSRspUnsetItem freed) => TakeCancel(id, freed.NewId, bShowTips), ended: callback);

    /// <summary>Shows something else of every type.</summary>
    public void ReqGoodsShowRandom(CSTcpMsg.Callback? callback) => Hall.Ask(new CSReqRandomItem(), (CSRspRandomItem chosen) =>
    {
        _showGoodsDic.Clear();
        foreach (var (type, id) in chosen.Ids)
        {
            _showGoodsDic[(ITEMTYPE)type] = new GoodsIds(id);
            UpdateSpecialPlayerData(type, id);
        }
        NotifyGoodsShowDataChange();
    }, ended: callback);

    /// <summary>Shows something else of one type, without locking the screen.</summary>
    /// <param name="chessPlyerId">The avatar for which it is, or 0.</param>
    public void ReqRandomTargetTypeShow(ITEMTYPE tp, uint chessPlyerId, CSTcpMsg.Callback? callback) =>
        Hall.Ask(new CSReqRandTargetItem { Type = tp, ChessPlayerId = chessPlyerId }, (CSRspRandTargetItem chosen) => TakeRandom(chosen.NewId),
            ended: callback, quiet: true);

    /// <summary>Copies what is shown to the player's record.</summary>
    public void UpdateSpecialPlayerData(uint tp, uint id)
    {
        var (player, type) = (SelfPlayerInfo.PlayerInfo, (ITEMTYPE)tp);
        if (type is ITEMTYPE.ChessPlayerModel or ITEMTYPE.Scene or ITEMTYPE.HeadPic or ITEMTYPE.HeadPicFrame)
            player.SetShowItem(type, id);
        if (type is ITEMTYPE.HeadPic or ITEMTYPE.HeadPicFrame)
            player.NotifyChange();
    }

    void CheckSettingQueue()
    {
        if (_queueSettingGoods.Count == 0 || Time.Real - _preReqGoodsSetting <= TimeBetweenSettings
            || HallConnector.Instance.Network.IsWaittingMsg(CSMsgID.RspSetItem))
            return;
        var id = _queueSettingGoods[0];
        _queueSettingGoods.RemoveAt(0);
        if (GetGoodsData(id) != null)
            ReqGoodsSetting(id, null, bShowTips: false);
    }

    void TakeSetting(uint id, bool tell)
    {
        if (GetGoodsData(id) is not { } goods)
            return;
        var player = SelfPlayerInfo.PlayerInfo;
        if (IsChessPlayerOwn(goods.Type))
            GetChessPlayer(goods.ParentId)?.SetGoodsUsing(id);
        else
            SetGoodsUsing(goods);
        SetGoodsShowing(goods);
        if (goods.Type == ITEMTYPE.ChatDanmaku)
            player.SetShowItem(goods.Type, id);
        if (goods.Type == ITEMTYPE.Scene)
            player.SceneChange();
        SetGoodsDataChange(goods.Type);
        NotifyGoodsUsing(goods);
        if (tell)
            TellDone(goods.Type, "Bag_4");
    }

    void TakeCancel(uint id, uint newId, bool tell)
    {
        if (GetGoodsData(id) is { } goods)
        {
            if (!IsChessPlayerOwn(goods.Type))
                SetGoodsFree(goods);
            SetGoodsDataChange(goods.Type);
            NotifyGoodsUsing(goods);
            if (tell)
                TellDone(goods.Type, "Bag_25");
        }
        CancelSettingDlg.Invoke(id);
        if (newId != 0)
            SetGoodsShowing(CfgDataMgr.Instance.GetItemType(newId), newId);
    }

    void TakeRandom(uint id)
    {
        if (GetGoodsData(id) is { } goods)
        {
            _showGoodsDic[goods.Type] = new GoodsIds(id);
            UpdateSpecialPlayerData((uint)goods.Type, id);
            SetGoodsUsing(goods);
            if (goods.Type == ITEMTYPE.ChatBubble)
                SelfPlayerInfo.PlayerInfo.BubbleId = id;
        }
        NotifyGoodsShowDataChange();
    }
}
