/*
 * Answers questions about seasons and the battle pass from table holders, which load themselves on
 * first access. Lookups use a holder's index or scan its rows in table order. Returned lists are
 * new, but their rows are still the table's own objects. A missing row gives null, false, an empty
 * list, an empty string or 0, depending on the method.
 */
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

    /// <summary>
    /// Takes the first row with this id. For an unknown id, item is a new SeasonData with default
    /// values, so only the result tells whether the season exists.
    /// </summary>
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
        // Local time can shift the day: at UTC+8, an end of 20:00 UTC on 2021.5.31 is shown as
        // 2021.6.1.
        var (begin, end) = (Utility.ToDate(season.BeginDate, true), Utility.ToDate(season.EndDate, true));
        return $"{begin.Year}.{begin.Month}.{begin.Day}-{end.Year}.{end.Month}.{end.Day}";
    }

    public long GetSeasonEndDataTime(uint id) => GetSeasonEndDataTime(id, true);

    /// <returns>Seconds since 1970; 0 for an unknown season.</returns>
    public long GetSeasonEndDataTime(uint id, bool toLocalTime) => SecondsOf(id, toLocalTime, season => season.EndDate);

    /// <inheritdoc cref="GetSeasonEndDataTime(uint, bool)"/>
    public long GetSeasonBeginDataTime(uint id, bool toLocalTime) => SecondsOf(id, toLocalTime, season => season.BeginDate);

    public List<PassportLevelData> GetAllBattlePassportLvUpData() => [.. BPLVDatas.Datas];

    public List<PassportTaskData> GetPassportTaskDataBySeason(int season) => [.. _bPTaskDatas.Datas.Where(row => row.Season == season)];

    public PassportData? GetBattlePassportDataByID(uint id) => BPDatas.Find(id);

    /// <summary>
    /// BPDatas is indexed by Id, so a type id needs a scan. If several rows share the type, the
    /// first is returned.
    /// </summary>
    public PassportData? GetBattlePassportDataByTypeID(uint typeId) => BPDatas.Datas.FirstOrDefault(row => row.TypeId == typeId);

    public List<PassportShopData> GetBattlePassportShopDatas() => [.. _bPShopDatas.Datas];

    public PassportPeriodData? GetPassportPeriodData(uint id) => BPPeriodDatas.Find(id);

    /// <summary>
    /// This table is indexed by TypeId, so Find takes a type id here.
    /// </summary>
    public PassportTypeData? GetPassportTypeDataByTypeId(uint typeId) => _bPDatasType.Find(typeId);

    /// <summary>If several rows share an id, the last one is used.</summary>
    long SecondsOf(uint id, bool toLocalTime, Func<SeasonData, string> dateOf) =>
        _seasonInfoDatas.Datas.LastOrDefault(row => row.Id == id) is { } season
            ? Util.ToUnixTime(Utility.ToDate(dateOf(season), toLocalTime)) : 0;
}
