namespace Mirevo.Client.Economy;

/// <summary>
/// Skins of pieces. They come in series with one skin for each number of stars, and a piece shows one series. A series can also be lent for
/// some time.
/// </summary>
public partial class ChessSkinManager : Singleton<ChessSkinManager>, IPlayerData
{
    const float ExpiryCheck = 1;

    internal static readonly PbResListHolder<ChessSkinSeriesInfo, ChessSkinSeriesData> _chessSkinSeriesDatas =
        new("Config/resbin/chessskinseriesinfo.bin");

    readonly Dictionary<uint, ChessSkinSeriesData> _dicSkinSeriesData = [];
    readonly Dictionary<uint, ChessSkinSeriesData> _seriesBySkin = [];
    readonly Dictionary<uint, List<ChessSkinSeriesData>> _dicChessIdAndSkinData = [];

    /// <summary>A piece shows a series now (true), or no longer.</summary>
    public readonly Signal<bool, uint> ChessSkinNotifyDataDlg = new();

    /// <summary>The player has looked at a new skin.</summary>
    public readonly Signal<uint> ChessSkinClickDataDlg = new();

    /// <summary>Series by piece.</summary>
    public IDictionary<uint, uint> CurSetSeriesChessSkinDict { get; private set; } = new Dictionary<uint, uint>();

    /// <summary>When lent series end, in server seconds.</summary>
    public IDictionary<uint, long> CurSeriesExpireInfo { get; private set; } = new Dictionary<uint, long>();

    /// <summary>Skins that the player has and hasn't looked at.</summary>
    public IDictionary<uint, uint> ChessSkinClickInfo { get; private set; } = new Dictionary<uint, uint>();

    public override void Initialize()
    {
        Hear(HallConnector.Instance.Network);
        Repeat(EndTrials, 0, ExpiryCheck);
    }

    /// <summary>After the bag.</summary>
    [Order(1)]
    public void Login(CSRspLogin rsp)
    {
        foreach (var item in rsp.Items)
            if (GetSkinSeriesDataByGoodId(item.Id) is { } series && BagDataMgr.Instance.IsOwnedForGood(item.Id))
                SkinUpgrade.Try(series);
    }

    [Order(-7)]
    void IPlayerData.Logout() => DestroyInstance();

    public ChessSkinSeriesData? GetSkinSeriesDataBySeriesId(uint seriesId)
    {
        ReadTable();
        return _dicSkinSeriesData.GetValueOrDefault(seriesId);
    }

    /// <summary>The series that a skin belongs to.</summary>
    public ChessSkinSeriesData? GetSkinSeriesDataByGoodId(uint goodId)
    {
        ReadTable();
        return _seriesBySkin.GetValueOrDefault(goodId);
    }

    /// <summary>The piece that a skin belongs to; 0 when unknown.</summary>
    public uint GoodsId2ChessId(uint goodId) => GetSkinSeriesDataByGoodId(goodId)?.ChessId ?? 0;

    public IReadOnlyList<ChessSkinSeriesData> GetChessSkinByChessId(uint chessId)
    {
        ReadTable();
        return _dicChessIdAndSkinData.GetValueOrDefault(chessId) ?? [];
    }

    /// <summary>All skins of the series that these goods belong to; none for other goods.</summary>
    public List<GoodsData> GetLvSkinDataById(GoodsData goods) =>
        [.. GetSkinSeriesDataByGoodId(goods.ID)?.SkinIds.Select(static id => GoodsData.Create(id, 0)).OfType<GoodsData>() ?? []];

    /// <summary>Called for every award, after it has reached the bag.</summary>
    public void AddGoods(AwardConsumeHandler.AppendAward award)
    {
        var id = award.award.Id;
        if (GetSkinSeriesDataByGoodId(id) is not { } series || !BagDataMgr.Instance.IsOwnedForGood(id))
            return;
        ChessSkinClickInfo[id] = 0;
        SkinUpgrade.Try(series);
    }

    void ReadTable()
    {
        if (_dicSkinSeriesData.Count > 0)
            return;
        foreach (var row in _chessSkinSeriesDatas.Datas)
        {
            _dicSkinSeriesData[row.Id] = row;
            foreach (var skin in row.SkinIds)
                _seriesBySkin[skin] = row;
        }
        foreach (var hero in _chessSkinSeriesDatas.Datas.GroupBy(static row => row.ChessId))
            _dicChessIdAndSkinData[hero.Key] = [.. hero];
    }
}
