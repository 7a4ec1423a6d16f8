namespace Mirevo.Client.Economy;

/// <summary>The player's items and currencies.</summary>
[AutoCreateSingleton]
public partial class BagDataMgr : Singleton<BagDataMgr>, IPlayerData
{
    void IPlayerData.Login(CSRspLogin reply)
    {
        OnLogin(reply);
        InitMallByLogin(reply);
    }

    void IPlayerData.Logout() => RemoveAllNewGetGoods();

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

    /// <summary>Null if the player doesn't own it.</summary>
    [Pending]
    public GoodsData? GetGoodsData(uint id, string instanceId) => null;

    [Pending]
    public GoodsDataChessPlayer? GetChessPlayer(uint id) => null;

    /// <summary>The selected avatar.</summary>
    [Pending]
    public uint CurChessPlayer { get; set; }

    /// <summary>Uses an item that other players see, such as a portrait, frame or chat bubble.</summary>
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

    /// <summary>Marks all items as seen.</summary>
    [Pending]
    public void RemoveAllNewGetGoods() { }

    /// <summary>Raised when any item was received, spent or changed.</summary>
    [Pending]
    public Action? DataChangeDlg;

    /// <summary>Raised once per frame for each item type that has changed.</summary>
    [Pending]
    public Action<ITEMTYPE>? GoodsUpdateDlg;

    /// <summary>Raised when the player starts or stops using an item that others see.</summary>
    [Pending]
    public Action<GoodsData>? GoodsUsingDlg;
    [Pending]
    public Action<uint>? CancelSettingDlg;

    /// <summary>Number of items the player hasn't seen yet.</summary>
    [Pending]
    public int GetAllNewGetGoodsCnt() => 0;
}
