namespace Mirevo.Client.Economy;

/// <summary>A ranked season of a player.</summary>
public class SeasonArchivesData
{
    readonly PlayerInfo _player;
    long? _end;

    public SeasonArchivesData(PlayerInfo playerInfo, uint id)
    {
        (_player, this.id) = (playerInfo, id);
        CfgDataMgr.Instance.GetSeasonInfoByID(id, out var season);
        seasonData = season;
        maxMMR = BestOf(PVPMODE.MirevoRank, playerInfo.MMR);
        maxTMMR = BestOf(PVPMODE.TeamBattleRank, playerInfo.TMMR);
    }

    public uint id { get; }

    public SeasonData seasonData { get; }

    /// <summary>Best scores, alone and in a team.</summary>
    public uint maxMMR { get; }

    public uint maxTMMR { get; }

    /// <summary>The better of both.</summary>
    public CupData? maxCupData => CupDataMgr.Instance.GetCupDataByScore(Math.Max(maxMMR, maxTMMR));

    public string timeValue => CfgDataMgr.Instance.GetSeasonTimeDate(id);

    public TimeSpan TimeLeft =>
        TimeSpan.FromSeconds((_end ??= CfgDataMgr.Instance.GetSeasonEndDataTime(id, false)) - Util.GetSvrUtcTime());

    /// <summary>The award of the season, without its count.</summary>
    public GoodsData? goodsData => seasonData.Awards.FirstOrDefault() is { } award ? GoodsData.Create(award.Id, award.Count) : null;

    public CupData? GetMaxCupDataByMode(PVPMODE mode) =>
        CupDataMgr.Instance.GetCupDataByScore(mode == PVPMODE.TeamBattleRank ? maxTMMR : maxMMR);

    public CSDTRankSeasonData GetRankSeasonDataByMode(PVPMODE mode) =>
        _player.GetRankSeasonDataByTypeByID(id, mode, creatSeasonData: true)!;

    /// <summary>What the local player has to do for the award of the running season.</summary>
    public List<SeasonTaskData> GetTasks()
    {
        if (seasonData.Id == 0)
            return [];
        var needed = CupDataMgr.Instance.GetCupDataByCupID(seasonData.Cup);
        List<SeasonTaskData> tasks =
        [
            new(Localization.GetText("SeasonPlay_26", Localization.GetCfgText(needed?.Name)),
                maxCupData?.Cup >= seasonData.Cup ? 1u : 0, 1),
        ];
        if (seasonData.Cond is { Para: [var target, ..] } condition)
            tasks.Add(new(Localization.GetText(seasonData.CondDesc, Util.CondParamConvert(condition, 1)),
                _player.season.SeasonTaskProgress, (uint)target));
        return tasks;
    }

    /// <summary>Who hasn't played yet has the score with which the season began.</summary>
    uint BestOf(PVPMODE mode, uint now) =>
        _player.GetMaxMMRByID(id, mode) is var best and not 0 ? best : id == _player.season.CurRankSeason ? now : 0;
}
