namespace Mirevo.Client.Economy;

/// <summary>Which goods of each type other players see.</summary>
public partial class BagDataMgr
{
    readonly Dictionary<ITEMTYPE, GoodsIds> _showGoodsDic = [];

    /// <summary>Also changes the player's record.</summary>
    public void SetGoodsShowing(ITEMTYPE tp, uint id, string insId = "")
    {
        if (_showGoodsDic.TryGetValue(tp, out var shown) && shown.IsEqual(id, insId))
            return;
        _showGoodsDic[tp] = new GoodsIds(id, insId);
        var player = SelfPlayerInfo.PlayerInfo;
        if (tp is ITEMTYPE.Scene or ITEMTYPE.HeadPic or ITEMTYPE.HeadPicFrame or ITEMTYPE.ChessEffects or ITEMTYPE.ChatBubble)
            player.SetShowItem(tp, id);
        if (tp is ITEMTYPE.Scene or ITEMTYPE.HeadPic or ITEMTYPE.HeadPicFrame)
            player.NotifyChange();
        NotifyGoodsShowDataChange();
    }

    public void SetGoodsShowing(GoodsData gd) => SetGoodsShowing(gd.Type, gd.ID, gd.InstanceId);

    public void SetGoodsShowing(uint id, string insId = "")
    {
        if (GetGoodsData(id, insId) is { } goods)
            SetGoodsShowing(goods);
    }

    public GoodsIds? GetGoodsShowing(ITEMTYPE tp) => _showGoodsDic.GetValueOrDefault(tp);

    public GoodsData? GetShowGoodsData(ITEMTYPE tp) => GetGoodsData(GetGoodsShowing(tp));

    /// <summary>What an editor selects first: the shown goods, or else the first in use.</summary>
    public GoodsData? GetDefaultShowGoodsData(ITEMTYPE tp) =>
        _showGoodsDic.ContainsKey(tp) ? GetShowGoodsData(tp) : GetGoodsData(GetUsingGoodsIds(tp).MinBy(one => one.Id));

    void HideGoods(ITEMTYPE type)
    {
        _showGoodsDic.Remove(type);
        if (type == ITEMTYPE.HeadPicFrame)
        {
            SelfPlayerInfo.PlayerInfo.HeadPicFrame = 0;
            SelfPlayerInfo.PlayerInfo.NotifyChange();
        }
        NotifyGoodsShowDataChange();
    }
}
