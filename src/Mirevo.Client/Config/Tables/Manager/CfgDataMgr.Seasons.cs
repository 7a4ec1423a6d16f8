namespace Mirevo.Client.Config;

/// <summary>Seasons with their awards, and the battle pass. Dates in the tables are UTC.</summary>
public partial class CfgDataMgr
{
    public int GetSeasonCount => _seasonInfoDatas.Datas.Count;

    public bool GetRankSeasonEvalDataBySeason(uint season, out List<RankSeasonEvalData> listDatas)
    {
        listDatas = [.. _seasonEvalDatas.Datas.Where(row => row.Season == season)];
        return listDatas.Count > 0;
    }

    public RankSeasonEvalData? GetRankSeasonEvalDataBySeasonAndCup(uint season, uint cup) =>
        _seasonEvalDatas.Datas.FirstOrDefault(row => row.Season == season && row.Cup == cup);

    public bool GetSeasonInfoByID(uint id, out SeasonData item)
    {
        var found = _seasonInfoDatas.Find(id);
        item = found ?? new SeasonData();
        return found != null;
    }

    /// <summary>First and last day on this device's calendar, as "2021.3.1-2021.5.31".</summary>
    public string GetSeasonTimeDate(uint id)
    {
        if (!GetSeasonInfoByID(id, out var season))
            return "";
        var (begin, end) = (Utility.ToDate(season.BeginDate, true), Utility.ToDate(season.EndDate, true));
        return $"{begin.Year}.{begin.Month}.{begin.Day}-{end.Year}.{end.Month}.{end.Day}";
    }

    public long GetSeasonEndDataTime(uint id) => GetSeasonEndDataTime(id, true);

    /// <returns>Seconds since 1970; 0 for an unknown season.</returns>
    public long GetSeasonEndDataTime(uint id, bool toLocalTime) => SecondsOf(id, toLocalTime, season => season.EndDate);

    /// <inheritdoc cref="GetSeasonEndDataTime(uint, bool)"/>
    public long GetSeasonBeginDataTime(uint id, bool toLocalTime) => SecondsOf(id, toLocalTime, season => season.BeginDate);

    public List<PassportLevelData> GetAllBattlePassportLvUpData() => [.. BPLVDatas.Datas];

    /// <summary>Frees the table afterwards, because it is large and only needed once per season.</summary>
    public List<BattlePassportLvData> GetBattlePassportAwardData(uint season)
    {
        List<BattlePassportLvData> awards = [.. _bPAwardDatas.Datas.Where(row => row.Season == season).Select(row => new BattlePassportLvData(row))];
        _bPAwardDatas.ReleaseData();
        return awards;
    }

    public List<PassportTaskData> GetPassportTaskDataBySeason(int season) => [.. _bPTaskDatas.Datas.Where(row => row.Season == season)];

    public PassportData? GetBattlePassportDataByID(uint id) => _bPDatas.Find(id);

    public PassportData? GetBattlePassportDataByTypeID(uint typeId) => _bPDatas.Datas.FirstOrDefault(row => row.TypeId == typeId);

    /// <summary>The passes of the current period.</summary>
    public List<PassportData> GetBattlePassportList() => [.. _bPDatas.Datas.Where(row => row.Period == BattlePassportMgr.Instance.Period)];

    public List<PassportShopData> GetBattlePassportShopDatas() => [.. _bPShopDatas.Datas];

    public PassportPeriodData? GetPassportPeriodData(uint id) => BPPeriodDatas.Find(id);

    public PassportTypeData? GetPassportTypeDataByTypeId(uint typeId) => _bPDatasType.Find(typeId);

    /// <summary>If several rows share an id, the last one is used.</summary>
    long SecondsOf(uint id, bool toLocalTime, Func<SeasonData, string> dateOf) =>
        _seasonInfoDatas.Datas.LastOrDefault(row => row.Id == id) is { } season ? Util.ToUnixTime(Utility.ToDate(dateOf(season), toLocalTime)) : 0;
}
