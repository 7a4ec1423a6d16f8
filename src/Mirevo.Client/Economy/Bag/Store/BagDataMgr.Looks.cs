namespace Mirevo.Client.Economy;

/// <summary>What the player wears, uses and shows to others.</summary>
public partial class BagDataMgr
{
    /// <summary>The player has begun or stopped using something. The argument can be null.</summary>
    public readonly Signal<GoodsData?> GoodsUsingDlg = new();

    /// <summary>Something was taken off.</summary>
    public readonly Signal<uint> CancelSettingDlg = new();

    /// <summary>An avatar has changed its clothes.</summary>
    public readonly Signal<uint> ChessPlayerDecorateDlg = new();

    /// <summary>Other players see something else.</summary>
    public readonly Signal GoodsShowDataChgDlg = new();

    public readonly Signal<GoodsData?> GoodsSelectedDlg = new();

    /// <summary>What is selected in the bag window.</summary>
    public GoodsData? CurSelectedGoods { get; set; }

    /// <summary>The avatar in use.</summary>
    public uint CurChessPlayer { set => Avatars.UsedId = value; }

    /// <inheritdoc cref="OwnAvatars.Fallback"/>
    public GoodsDataChessPlayer? FallbackChessPlayer => Avatars.Fallback;

    public void NotifyGoodsUsing(GoodsData? data) => GoodsUsingDlg.Invoke(data);

    public void NotifyGoodsShowDataChange() => GoodsShowDataChgDlg.Invoke();

    public void NotifyChessPlayerDecorateChange(uint id) => ChessPlayerDecorateDlg.Invoke(id);

    public void NotifySelectGoods(GoodsData? data) => GoodsSelectedDlg.Invoke(CurSelectedGoods = data);

    public GoodsDataChessPlayer? GetChessPlayer(uint id) => Avatars.Find(id);

    /// <param name="bMust">Only those that the player can use.</param>
    public List<GoodsDataChessPlayer> GetChessPlayerShowDatas(bool bMust) => Avatars.All(bMust);

    /// <summary>The avatar that shows this skin.</summary>
    public GoodsDataChessPlayer? GetGoodsDataChessPlayer(GoodsData goods) => Avatars.ShowingSkin(goods.ID);

    /// <inheritdoc cref="OwnAvatars.Used"/>
    public GoodsDataChessPlayer? GetUsingChessPlayer() => Avatars.Used();

    public bool IsUsingChessPlayer(uint id) => id == Avatars.UsedId;

    /// <inheritdoc cref="GoodsInUse.Use(ITEMTYPE, uint, string)"/>
    public void SetGoodsUsing(ITEMTYPE tp, uint id, string insId = "") => Used.Use(tp, id, insId);

    public void SetGoodsUsing(GoodsData? gd) => Used.Use(gd);

    public void SetGoodsUsing(uint id, string insId = "") => Used.Use(Owned.Find(id, insId));

    public void SetGoodsFree(GoodsData? gd) => Used.Free(gd);

    public void SetGoodsFree(uint id, string insId) => Used.Free(Owned.Find(id, insId));

    /// <inheritdoc cref="GoodsInUse.Of"/>
    public List<GoodsIds> GetUsingGoodsIds(ITEMTYPE tp) => Used.Of(tp);

    public int GetUsingGoodsCnt(ITEMTYPE tp) => Used.Of(tp).Count;

    public bool IsGoodsUsing(uint id, string insId = "") => Used.Contains(id, insId);

    /// <summary>The player's avatar wears it.</summary>
    public bool IsChessGoodUsing(uint id, string insId) => SelfPlayerInfo.PlayerInfo.ChessPlayer?.IsGoodsUsing(id, insId) ?? true;

    /// <summary>Whether one more of this type can be in use.</summary>
    /// <param name="bShowTips">Tells the player why not.</param>
    public bool CheckGoodsCanEquip(ITEMTYPE tp, uint id, string insId, bool bShowTips) => Used.CanUse(tp, id, insId, bShowTips);

    /// <summary>Whether one of this type can be taken off.</summary>
    /// <inheritdoc cref="CheckGoodsCanEquip"/>
    public bool CheckGoodsCanUnequip(ITEMTYPE tp, uint id, string insId, bool bShowTips) => Used.CanFree(tp, id, insId, bShowTips);

    /// <summary>Also changes the player's record.</summary>
    public void SetGoodsShowing(ITEMTYPE tp, uint id, string insId = "") => Shown.Show(tp, id, insId);

    public void SetGoodsShowing(GoodsData gd) => Shown.Show(gd.Type, gd.ID, gd.InstanceId);

    public void SetGoodsShowing(uint id, string insId = "")
    {
        if (Owned.Find(id, insId) is { } goods)
            SetGoodsShowing(goods);
    }

    public GoodsIds? GetGoodsShowing(ITEMTYPE tp) => Shown[tp];

    public GoodsData? GetShowGoodsData(ITEMTYPE tp) => Owned.Find(Shown[tp]);

    /// <summary>What an editor selects first: the shown goods, or else the first in use.</summary>
    public GoodsData? GetDefaultShowGoodsData(ITEMTYPE tp) => Shown[tp] is { } shown ? Owned.Find(shown) : Used.FirstOf(tp);

    /// <summary>Copies what is shown to the player's record.</summary>
    public void UpdateSpecialPlayerData(uint tp, uint id) => ShownGoods.CopyToPlayer((ITEMTYPE)tp, id);

    /// <inheritdoc cref="LookRequests.Use"/>
    public void ReqGoodsSetting(uint id, CSTcpMsg.Callback? callback, bool bShowTips) => _looks.Use(id, callback, bShowTips);

    /// <inheritdoc cref="LookRequests.UseLater"/>
    public void ReqQueueGoodsSetting(uint id) => _looks.UseLater(id);

    /// <param name="canRepeat">Ignored: no question is dropped.</param>
    public void ReqGoodsCancelSetting(uint id, CSTcpMsg.Callback? callback, bool bShowTips, bool canRepeat) =>
        _looks.Free(id, callback, bShowTips);

    /// <inheritdoc cref="LookRequests.Shuffle(CSTcpMsg.Callback)"/>
    public void ReqGoodsShowRandom(CSTcpMsg.Callback? callback) => _looks.Shuffle(callback);

    /// <inheritdoc cref="LookRequests.Shuffle(ITEMTYPE, uint, CSTcpMsg.Callback)"/>
    public void ReqRandomTargetTypeShow(ITEMTYPE tp, uint chessPlyerId, CSTcpMsg.Callback? callback) =>
        _looks.Shuffle(tp, chessPlyerId, callback);

    public void ReqEquipChessPlayer(uint id, CSTcpMsg.Callback? callback) => _looks.UseAvatar(id, callback);

    public void ReqSetChessPlayer(uint chessPlayerId, uint goodsId, CSTcpMsg.Callback? callback) =>
        _looks.Dress(chessPlayerId, goodsId, callback);

    public void ReqUnseetChessPlayer(uint chessPlayerId, uint goodsId, CSTcpMsg.Callback? callback) =>
        _looks.Undress(chessPlayerId, goodsId, callback);
}
