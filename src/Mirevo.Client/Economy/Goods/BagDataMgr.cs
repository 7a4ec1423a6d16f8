namespace Mirevo.Client.Economy;

/// <summary>What the player owns.</summary>
[AutoCreateSingleton]
public partial class BagDataMgr : Singleton<BagDataMgr>
{
    /// <summary>Whether the player's coins cover a price.</summary>
    [Pending]
    public bool CheckBuyEggConsume(int needMoenyCount, out int diamondCount, out int moenyCount)
    {
        diamondCount = 0;
        moenyCount = needMoenyCount;
        return false;
    }

    /// <summary>How many items of a kind the player has in use.</summary>
    [Pending]
    public int GetUsingGoodsCnt(ITEMTYPE tp) => 0;

    [Pending]
    public List<MallConsume> GetTeamMallGoodsByGroup(uint group) => [];

    /// <summary>Sends the request to buy.</summary>
    [Pending]
    public void OnBuyMallGoods(MallConsume mallConsume, int count) { }

    [Pending]
    public void InitMallByLogin(CSRspLogin rsp) { }

    [Pending]
    public void InitMallByMallTab(IReadOnlyList<MallTabData> tabs) { }

    /// <summary>Null when the player does not own it.</summary>
    [Pending]
    public GoodsData? GetGoodsData(uint id, string instanceId) => null;

    [Pending]
    public GoodsDataChessPlayer? GetChessPlayer(uint id) => null;

    /// <summary>The figure that the player has chosen.</summary>
    [Pending]
    public uint CurChessPlayer { get; set; }

    /// <summary>Puts on something that others see: a picture, a frame, a bubble.</summary>
    [Pending]
    public void ReqGoodsSetting(uint id, CSTcpMsg.Callback? callback, bool bShowTips)
    {
        const float LongestWait = 5;
        UIScreenLock.Add(CSMsgID.ReqSetItem, LongestWait, true);
        HallConnector.SendMsg(new CSTcpMsg(CSMsgID.ReqSetItem, new CSReqSetItem { ItemId = id }), msg =>
        {
            UIScreenLock.Remove(CSMsgID.ReqSetItem);
            callback?.Invoke(msg);
        }, canRepeat: true);
    }

    [Pending]
    public void SetGoodsUsing(uint id, string instanceId) { }

    /// <summary>No item counts as new any more.</summary>
    [Pending]
    public void RemoveAllNewGetGoods() { }

    /// <summary>Something was gained, spent or changed.</summary>
    [Pending]
    public Action? DataChangeDlg;

    /// <summary>Once a frame for each type of which something has changed.</summary>
    [Pending]
    public Action<ITEMTYPE>? GoodsUpdateDlg;

    /// <summary>Something that players show was put on, or taken off.</summary>
    [Pending]
    public Action<GoodsData>? GoodsUsingDlg;
    [Pending]
    public Action<uint>? CancelSettingDlg;

    /// <summary>Items that the player has not looked at.</summary>
    [Pending]
    public int GetAllNewGetGoodsCnt() => 0;
}
