namespace Mirevo.Client.Economy;

/// <summary>
/// What the player has selected for the avatar. Of skins, actions, pictures and voices there can be several, of everything else one.
/// </summary>
public partial class GoodsDataChessPlayer
{
    readonly Dictionary<ITEMTYPE, List<GoodsIds>> _usingDic = [];

    public Dictionary<ITEMTYPE, List<GoodsIds>> UsingGoodsDic => _usingDic;

    /// <summary>The player has one of the selected skins.</summary>
    public bool IsCanUsing => UsingOf(ITEMTYPE.ChessPlayerModel).Any(skin => BagDataMgr.Instance.GetGoodsData(skin) is { IsValid: true });

    /// <summary>Takes over the server's record of this avatar.</summary>
    public void UpdateSetting(CSDTChessPlayer cps)
    {
        Clear();
        Add(ITEMTYPE.ChessPlayerAction, cps.Actions);
        Add(ITEMTYPE.ChessPlayerModel, cps.Skins);
        Add(ITEMTYPE.ChessPlayerPicture, cps.Pictures);
        Add(ITEMTYPE.ChessPlayerVoice, cps.Voices);
        Add(cps.Equips);
    }

    public void UpdateSetting(IDictionary<uint, uint> equips)
    {
        Clear();
        Add(equips);
    }

    /// <summary>Copies the selection of another object for the same avatar.</summary>
    public void UpdateByChessPlayer(GoodsDataChessPlayer cp)
    {
        if (cp.ID != ID)
            return;
        _curShowSkinId = cp.CurrentSkinId;
        Clear();
        foreach (var (type, goods) in cp._usingDic)
            _usingDic[type] = goods.ConvertAll(one => new GoodsIds(one));
    }

    public void SetGoodsUsing(ITEMTYPE tp, uint id, string insId = "")
    {
        var selected = _usingDic.ListOf(tp);
        if (selected.Exists(one => one.IsEqual(id, insId)))
            return;
        if (IsDress(tp))
            _showModelRes = null;
        if (IsDress(tp) || tp is ITEMTYPE.ChessEffects or ITEMTYPE.ChessCombineEffect or ITEMTYPE.StreakWinTooltip)
            selected.Clear();
        selected.Add(new GoodsIds(id, insId));
    }

    public void SetGoodsUsing(uint id, string insId = "") => SetGoodsUsing(CfgDataMgr.Instance.GetItemType(id), id, insId);

    public void SetGoodsUsing(GoodsData? gd)
    {
        if (gd != null)
            SetGoodsUsing(gd.Type, gd.ID, gd.InstanceId);
    }

    public void SetGoodsFree(ITEMTYPE tp, uint id, string insId)
    {
        if (!_usingDic.TryGetValue(tp, out var selected) || selected.FindIndex(one => one.IsEqual(id, insId)) is not (>= 0 and var place))
            return;
        selected.RemoveAt(place);
        if (IsDress(tp))
            _showModelRes = null;
    }

    public void SetGoodsFree(uint id, string insId) => SetGoodsFree(CfgDataMgr.Instance.GetItemType(id), id, insId);

    public void SetGoodsFree(GoodsData? gd)
    {
        if (gd != null)
            SetGoodsFree(gd.Type, gd.ID, gd.InstanceId);
    }

    public bool IsGoodsUsing(uint id, string insId = "") =>
        _usingDic.Values.Any(selected => selected.Exists(one => one.IsEqual(id, insId)));

    public bool IsGoodsUsing(GoodsIds? ids) => ids != null && IsGoodsUsing(ids.Id, ids.InstanceId);

    public int GetUsingGoodsCnt(ITEMTYPE tp) => UsingOf(tp).Count;

    public GoodsIds? GetUsingGoods(ITEMTYPE tp) => UsingOf(tp).FirstOrDefault();

    public static bool IsDress(ITEMTYPE type) => type is ITEMTYPE.ChessPlayerWear or ITEMTYPE.ChessPlayerWeapon or ITEMTYPE.ChessPlayerRide;

    IReadOnlyList<GoodsIds> UsingOf(ITEMTYPE type) => _usingDic.TryGetValue(type, out var selected) ? selected : [];

    void Clear()
    {
        _usingDic.Clear();
        _showModelRes = null;
    }

    void Add(ITEMTYPE type, IEnumerable<uint> ids) => _usingDic.ListOf(type).AddRange(ids.Select(id => new GoodsIds(id)));

    void Add(IDictionary<uint, uint> equips)
    {
        foreach (var (number, id) in equips)
        {
            var type = (ITEMTYPE)number;
            var selected = _usingDic.ListOf(type);
            if (id == 0)
                continue;
            if (type == ITEMTYPE.ChessPlayerModel)
                _curShowSkinId = id;
            if (!selected.Exists(one => one.Id == id))
                selected.Add(new GoodsIds(id));
        }
    }
}
