namespace Mirevo.Client.Economy;

/// <summary>A random chest. The server draws; this only knows what can be drawn.</summary>
public partial class GoodsDataBox(ItemData baseData, int count) : GoodsData(baseData, count)
{
    readonly PropData? _propData = CfgDataMgr.Instance.GetPropInfoCfgInfo(baseData.Id);

    public PropData? PropData => _propData;

    public bool IsNeedKey => OpenKeyId != 0;

    /// <summary>Keys for one chest.</summary>
    public uint OneBoxNeedKeyCnt => _propData?.KeyNum ?? 1;

    public uint OpenKeyId => _propData?.KeyId ?? 0;

    public GoodsData? KeyGoods => _propData == null ? null : GetGoodsData(OpenKeyId, ITEMTYPE.Null);

    /// <summary>Its model on the stage, which opens.</summary>
    public override string ModelPath2 => "Models/Templates:" + (ModelRes.Split(',') is [_, var model, ..] ? model : ModelRes);

    /// <summary>Possible contents, the likeliest first; null if it isn't a chest.</summary>
    public List<RandChestAward>? GetAllRandChestAward
    {
        get
        {
            if (_propData == null)
                return null;
            var tables = CfgDataMgr.Instance;
            IEnumerable<RandChestAward> rows =
                _propData.PoolId != 0 ? tables.GetRandChestAwardByPoodId(_propData.PoolId)
                : _propData.FallId != 0 && tables.GetBoxFallData(_propData.FallId) is { } fall
                    ? [.. tables.GetRandChestAwardByPoodId(fall.CommonFallPoolId), .. tables.GetRandChestAwardByPoodId(fall.CritFallPoolId)]
                    : [];
            return [.. rows.OrderByDescending(row => row.ShowWeight)
                .ThenByDescending(row => row.AwardItem.Id).ThenByDescending(row => row.AwardItem.Count)];
        }
    }

    /// <summary>The possible contents as goods; null if it isn't a chest.</summary>
    /// <param name="isrepeat">True for what would be new to the player, false for what would be a second copy.</param>
    public virtual List<GoodsData>? AwardDatas(bool isrepeat) => Contents(GetAllRandChestAward, isrepeat);

    /// <summary>Something new if possible; null for an empty chest.</summary>
    public GoodsData? FirstAward => AwardDatas(true)?.FirstOrDefault() ?? AwardDatas(false)?.FirstOrDefault();

    /// <summary>It holds skins, and has a page of its own.</summary>
    public bool IsOfSkins => Opening == ChestOpening.List;

    public ChestOpening Opening => int.TryParse(_propData?.BoxOpenType, out var style) ? (ChestOpening)style : ChestOpening.Picture;

    /// <summary>Like <see cref="AwardDatas"/>, but only the surprises.</summary>
    public List<GoodsData>? AwardDatasHide(bool isrepeat) => Contents(GetAllRandChestAward?.Where(row => row.IsHide), isrepeat);

    List<GoodsData>? Contents(IEnumerable<RandChestAward>? rows, bool isrepeat) =>
        rows?.Select(row => GetGoodDataByRandChestAward(row, _propData!.Reductionswitch, isrepeat)).OfType<GoodsData>().ToList();
}
