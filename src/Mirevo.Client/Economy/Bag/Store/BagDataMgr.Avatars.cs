namespace Mirevo.Client.Economy;

/// <summary>Requests that choose and dress an avatar.</summary>
public partial class BagDataMgr
{
    public void ReqEquipChessPlayer(uint id, CSTcpMsg.Callback? callback) => Hall.Ask(new CSReqUseChessPlayer { Id = id }, () =>
    {
        if (GetChessPlayer(id) is { } avatar)
        {
            WearAvatar(avatar);
            SetGoodsDataChange(ITEMTYPE.ChessPlayerModel);
            NotifyGoodsUsing(avatar);
        }
        TellDone(ITEMTYPE.ChessPlayerModel, "Bag_4");
    }, ended: callback);

    public void ReqSetChessPlayer(uint chessPlayerId, uint goodsId, CSTcpMsg.Callback? callback) =>
        Hall.Ask(new CSReqSetChessPlayer { ChessPlayerId = chessPlayerId, ItemId = goodsId },
            () => Dress(chessPlayerId, goodsId, avatar => avatar.SetGoodsUsing(goodsId), "ChessPlayer_6"), ended: callback);

    public void ReqUnseetChessPlayer(uint chessPlayerId, uint goodsId, CSTcpMsg.Callback? callback) =>
        Hall.Ask(new CSReqUnsetChessPlayer { ChessPlayerId = chessPlayerId, ItemId = goodsId },
            () => Dress(chessPlayerId, goodsId, avatar => avatar.SetGoodsFree(goodsId, ""), "ChessPlayer_7"), ended: callback);

    /// <summary>The player's record has an object of its own, so that trying things on doesn't change it.</summary>
    void WearAvatar(GoodsDataChessPlayer avatar)
    {
        _curChessPlayer = avatar.ID;
        var (player, worn) = (SelfPlayerInfo.PlayerInfo, new GoodsDataChessPlayer(avatar.ID));
        worn.UpdateByChessPlayer(avatar);
        player.ChessPlayerSkin = avatar.CurrentSkinId;
        player.ChessPlayer = worn;
    }

    void Dress(uint id, uint goodsId, Action<GoodsDataChessPlayer> change, string text)
    {
        if (GetChessPlayer(id) is { } avatar)
        {
            change(avatar);
            if (avatar.IsUsing && SelfPlayerInfo.PlayerInfo is { ChessPlayer: { } worn } player)
            {
                change(worn);
                if (CfgDataMgr.Instance.GetItemType(goodsId) is ITEMTYPE.ChessPlayerWear or ITEMTYPE.ChessPlayerWeapon or ITEMTYPE.ChessPlayerRide)
                    player.NotifySkinChange();
            }
            NotifyChessPlayerDecorateChange(id);
        }
        UIPopupTips.ShowLocalized(text);
    }
}
