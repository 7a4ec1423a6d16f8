namespace Mirevo.Client.Economy;

/// <summary>What the player has in use. Of some types that can be several.</summary>
public partial class BagDataMgr
{
    /// <summary>Shown if the package has no art for the player's own avatar.</summary>
    const uint FallbackAvatar = 102;

    /// <summary>By type, the oldest first.</summary>
    readonly Dictionary<ITEMTYPE, List<GoodsIds>> _mutiUsingDic = [];

    uint _curChessPlayer;

    /// <summary>The avatar in use.</summary>
    public uint CurChessPlayer { set => _curChessPlayer = value; }

    /// <summary>If the type is full, the oldest one goes.</summary>
    public void SetGoodsUsing(ITEMTYPE tp, uint id, string insId = "")
    {
        var used = _mutiUsingDic.ListOf(tp);
        if (used.Exists(one => one.IsEqual(id, insId)))
            return;
        if (CfgDataMgr.GetGoodsCfgData(tp) is { } row && used.Count > 0 && used.Count >= row.MaxSetCount)
            used.RemoveAt(0);
        used.Add(new GoodsIds(id, insId));
        NotifyGoodsUsing(null);
    }

    public void SetGoodsUsing(GoodsData? gd)
    {
        if (gd != null)
            SetGoodsUsing(gd.Type, gd.ID, gd.InstanceId);
    }

    public void SetGoodsUsing(uint id, string insId = "") => SetGoodsUsing(GetGoodsData(id, insId));

    public void SetGoodsFree(GoodsData? gd)
    {
        if (gd == null)
            return;
        var used = _mutiUsingDic.ListOf(gd.Type);
        if (used.FindIndex(one => one.IsEqual(gd.ID, gd.InstanceId)) is >= 0 and var place)
            used.RemoveAt(place);
        if (GetGoodsShowing(gd.Type)?.Id == gd.ID)
            HideGoods(gd.Type);
    }

    public void SetGoodsFree(uint id, string insId) => SetGoodsFree(GetGoodsData(id, insId));

    /// <summary>Without what the player no longer has.</summary>
    public List<GoodsIds> GetUsingGoodsIds(ITEMTYPE tp)
    {
        if (!_mutiUsingDic.TryGetValue(tp, out var used))
            return [];
        used.RemoveAll(one => GetGoodsData(one) is not { IsValid: true });
        return used;
    }

    public int GetUsingGoodsCnt(ITEMTYPE tp) => GetUsingGoodsIds(tp).Count;

    public bool IsGoodsUsing(uint id, string insId = "")
    {
        var type = CfgDataMgr.Instance.GetItemType(id);
        return IsChessPlayerOwn(type)
            ? GetChessPlayer(CfgDataMgr.Instance.GetGoodsParentId(id))?.IsGoodsUsing(id, insId) == true
            : _mutiUsingDic.TryGetValue(type, out var used) && used.Exists(one => one.IsEqual(id, insId));
    }

    /// <summary>The player's avatar wears it.</summary>
    public bool IsChessGoodUsing(uint id, string insId) => SelfPlayerInfo.PlayerInfo.ChessPlayer?.IsGoodsUsing(id, insId) ?? true;

    public bool IsUsingChessPlayer(uint id) => id == _curChessPlayer;

    /// <summary>Stands for avatars without art in this package.</summary>
    public GoodsDataChessPlayer? FallbackChessPlayer => GetChessPlayer(FallbackAvatar) ?? _chessPlayers.FirstOrDefault();

    /// <summary>Null only without any avatar.</summary>
    public GoodsDataChessPlayer? GetUsingChessPlayer()
    {
        if (GetChessPlayer(_curChessPlayer) is { } avatar && ABHelper.IsInWhiteResByData(avatar.CurrentSkinData))
            return avatar;
        _curChessPlayer = FallbackChessPlayer?.ID ?? FallbackAvatar;
        return FallbackChessPlayer;
    }

    /// <summary>Whether one more of this type can be in use.</summary>
    /// <param name="bShowTips">Tells the player why not.</param>
    public bool CheckGoodsCanEquip(ITEMTYPE tp, uint id, string insId, bool bShowTips) =>
        IsAllowed(GoodsCtrlCheck.CheckCanEquip, "Bag_26", tp, id, insId, bShowTips);

    /// <summary>Whether one of this type can be taken off.</summary>
    /// <inheritdoc cref="CheckGoodsCanEquip"/>
    public bool CheckGoodsCanUnequip(ITEMTYPE tp, uint id, string insId, bool bShowTips) =>
        IsAllowed(GoodsCtrlCheck.CheckCanCancelEquip, "Bag_27", tp, id, insId, bShowTips);

    bool IsAllowed(Func<ITEMTYPE, int, bool> rule, string reason, ITEMTYPE type, uint id, string insId, bool tell)
    {
        int? used = IsChessPlayerOwn(type)
            ? GetGoodsData(id, insId) is { } goods ? GetChessPlayer(goods.ParentId)?.GetUsingGoodsCnt(type) : null
            : GetUsingGoodsCnt(type);
        if (used is { } count && rule(type, count))
            return true;
        if (tell && Localization.GetText(reason, GoodsData.TypeName(type)) is { Length: > 0 } text)
            UIPopupTips.Show(text);
        return false;
    }
}
