namespace Mirevo.Client.Economy;

public partial class BagDataMgr
{
    public void ClearData()
    {
        _newGoods.Clear();
        _goodsDatas.Clear();
        _goodsDic.Clear();
        _mutiUsingDic.Clear();
        _chessPlayers.Clear();
        _showGoodsDic.Clear();
        _expGoodsDatas.Clear();
    }

    /// <summary>Replaces everything by what the server says.</summary>
    public void InitByLogin(CSRspLogin login)
    {
        ClearData();
        InitGotGoods();
        if (login.Extra?.ENotices is [var url, ..])
            CdnUrl = url;
        FillAvatars(login);
        foreach (var item in login.Items)
        {
            AddGoods(item);
            AddToGotGoods(item.Id, item.InstanceId, bSave: false);
        }
        if (login.Items.Count > 0)
            SaveGotGoods();
        foreach (var used in login.CommonRandList)
            foreach (var id in used.List)
                SetGoodsUsing(used.Type, id);
        if (login.Base is { } player)
            RestoreLook(player);
        LoadExpTimeoutNeedShowDatas();
        CheckExpGoods();
        NotifyDataChange();
        LoginDlg.Invoke();
    }

    void FillAvatars(CSRspLogin login)
    {
        _chessPlayers.AddRange(GoodsDataChessPlayer.Create(CfgDataMgr.Instance.GetAllChessPlayerBaseDatas()));
        foreach (var setting in login.ChessPlayers)
        {
            if (GetChessPlayer(setting.Id) is not { } avatar)
                continue;
            avatar.UpdateShow(setting);
            avatar.UpdateSetting(setting);
        }
    }

    void RestoreLook(CSDTBase player)
    {
        foreach (var id in (ReadOnlySpan<uint>)[player.HeadPic, player.Scene, player.DamageEffect, player.ChatBubble])
            SetGoodsShowing(id);
        if (player.CurShowItems.TryGetValue((uint)ITEMTYPE.ChessCombineEffect, out var effect))
            SetGoodsShowing(effect);
        if (SelfPlayerInfo.PlayerInfo.HeadPicFrame is not 0 and var frame)
        {
            SetGoodsShowing(frame);
            SetGoodsUsing(ITEMTYPE.HeadPicFrame, frame);
        }
        _curChessPlayer = player.ChessPlayer;
    }
}
