namespace Mirevo.Client.Config;

/// <summary>Items, their effects, and which avatar a skin belongs to.</summary>
public partial class CfgDataMgr
{
    public readonly Dictionary<DEDUCTIONTYPE, List<PropData>> DeductionPropInfoDic = [];

    static readonly Dictionary<uint, ItemData> _goodsBaseDic = [];
    static readonly Dictionary<ITEMTYPE, List<ItemData>> _dicDataByType = [];
    static readonly Dictionary<uint, uint> _cpRelDic = [];

    public static void InitGoodsDatas()
    {
        var rows = _goodsDatas.Datas;
        _goodsBaseDic.FillLast(rows, row => row.Id);
        _dicDataByType.FillGroups(rows, row => row.Type);
    }

    public static void InitChessPlayerRelation()
    {
        _cpRelDic.Clear();
        foreach (var player in _chessPlayerRel.Datas)
            foreach (var skin in player.Skins)
                _cpRelDic[skin] = player.Id;
    }

    public ItemData? GetItemBaseData(uint id) => _goodsBaseDic.GetValueOrDefault(id);

    public ITEMTYPE GetItemType(uint id) => GetItemBaseData(id)?.Type ?? ITEMTYPE.Null;

    /// <summary>Null if there are no items of this type.</summary>
    public List<ItemData>? GetItemBaseDatasByType(ITEMTYPE type) => _dicDataByType.GetValueOrDefault(type);

    public ItemData? GetFirstItemByModel(string model) => _goodsDatas.Datas.FirstOrDefault(row => row.Model == model);

    /// <summary>The first item of a type; 0 if there is none.</summary>
    public uint GetItemIdByType(ITEMTYPE tp) => GetItemBaseDatasByType(tp)?[0].Id ?? 0;

    /// <summary>The items of a type that this owner can use.</summary>
    public List<ItemData> GetBelongItemsByOwnId(ITEMTYPE tp, uint ownId)
    {
        var owner = $"|{ownId}|";
        return GetItemBaseDatasByType(tp)?.FindAll(row => row.Belong.Contains("all") || $"|{row.Belong}|".Contains(owner)) ?? [];
    }

    public static MultiConfigData? GetGoodsCfgData(ITEMTYPE tp) => _goodsCfgData.Find((uint)tp);

    /// <summary>Whether only one item of this type can be in use.</summary>
    public static bool IsOnlySingleUsing(ITEMTYPE tp) => GetGoodsCfgData(tp) is not { } row || row.MaxSetCount == 1;

    /// <summary>The avatar that a skin belongs to, or 0.</summary>
    public uint GetGoodsParentId(uint id)
    {
        if (_cpRelDic.Count == 0)
            InitChessPlayerRelation();
        return _cpRelDic.GetValueOrDefault(id);
    }

    public ChessPlayerData? GetGoodsRelationData(uint id) => _chessPlayerRel.Find(id);

    public List<ChessPlayerData> GetAllChessPlayerBaseDatas() => [.. _chessPlayerRel.Datas];

    public PropData? GetPropInfoCfgInfo(uint id) => _propInfo.Find(id);

    /// <summary>How long the item lasts, in seconds; 0 for forever.</summary>
    public long GetPropEffectIndate(uint id) => GetPropInfoCfgInfo(id)?.EffectIndate ?? 0;

    public Dictionary<DEDUCTIONTYPE, List<PropData>> UpdateDeductionPropInfoDic()
    {
        DeductionPropInfoDic.FillGroups(_propInfo.Datas.Where(row => row.Type == ITEMTYPE.DeductionCoupon), row => row.DeductionType);
        return DeductionPropInfoDic;
    }

    /// <summary>Coupons for this kind of purchase.</summary>
    public List<PropData> GetDeductionPropInfoDic(DEDUCTIONTYPE type)
    {
        if (DeductionPropInfoDic.Count == 0)
            UpdateDeductionPropInfoDic();
        return DeductionPropInfoDic.GetValueOrDefault(type) ?? [];
    }
}
