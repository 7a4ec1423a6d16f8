/*
 * Declares the holders through which the class reads its packaged tables. Constructing a holder
 * only stores the path and registers for updates; the file is read when the content is first
 * accessed. After an update the holder drops its rows and then runs the callback given here, which
 * is the place to clear or rebuild anything derived from them. A list holder needs IdOf before
 * Find can be used, because the index calls it for each row. Rows of the player's country follow
 * the shared ones, so Find returns the shared row if both have the same id.
 */
namespace Mirevo.Client.Config;

/// <summary>All tables. Shared ones come first, because updates notify them in this order.</summary>
public partial class CfgDataMgr
{
    /// <summary>
    /// InitGoodsDatas also runs from Reload, so it is called by Initialize and on a change of
    /// country as well as after an update of this table.
    /// </summary>
    static readonly PbResListHolder<ItemInfo, ItemData> _goodsDatas = new(PathOf("iteminfo"), InitGoodsDatas);
    /// <summary>
    /// The index has uint keys, so Find expects the numeric value of Type.
    /// </summary>
    static readonly PbResListHolder<MultiConfigInfo, MultiConfigData> _goodsCfgData =
        new(PathOf("multiconfiginfo")) { IdOf = row => (uint)row.Type };
    static readonly PbResListHolder<ChessPlayerInfo, ChessPlayerData> _chessPlayerRel =
        new(PathOf("chessplayerinfo"), InitChessPlayerRelation) { IdOf = row => row.Id };
    static readonly PbResListHolder<PhoneTypeInfo, PhoneTypeData> _phoneRenderLevelHolder =
        new(PathOf("phonetypeinfo"), _InitPhoneRenderLevelInfos);
    static readonly PbResListHolder<CondParaphraseInfo, CondParaphraseData> _condParamPhrase =
        new(PathOf("condparaphraseinfo"), _ClearCondParamPhraseDatas);
    static readonly PbResListHolder<AccountLevelInfo, LevelData> _accountLvDatas = new(PathOf("accountlevelinfo"), _ClearAccountLevelData);
    /// <summary>
    /// Indexed by race: if several rows have the same RaceId, Find returns the first, and the
    /// others are reached through Datas.
    /// </summary>
    static readonly PbResListHolder<LineUpInfo, LineUpData> _lineUpData =
        new(PathOf("lineupinfo")) { IdOf = row => row.RaceId };
    static readonly PbResListHolder<GenreInfo, GenreData> _genreInfo = new(PathOf("genreinfo"));
    static readonly PbResListHolder<RandChestAwardInfo, RandChestAward> _randChestAwardInfo =
        new(PathOf("randchestawardinfo"), _ClearRandChestAwardInfo);
    static readonly PbResListHolder<ChessShareInfo, ChessShareData> _chessSharedata = new(PathOf("chessshareinfo"), _ClearChessShareInfo);
    static readonly PbResListHolder<MoreStrongerInfo, MoreStrongerData> _moreStrongerData =
        new(PathOf("morestrongerinfo"), _ClearMoreStrongerInfo);
    /// <summary>
    /// The path must match the name of the file, which is spelled differently from the type here.
    /// </summary>
    static readonly PbResListHolder<SteamRoport, SteamRoportData> _steamRoportData = new(PathOf("steamreportinfo"));
    static readonly PbResListHolder<SteamMapLanguage, SteamMapLanguageData> _steamLanguageData = new(PathOf("steammaplanguageinfo"));
    /// <summary>
    /// With TagExcludeZone, loading doesn't ask for the player's country or zone. The table of
    /// countries can therefore be read before a country is known, and a change of country doesn't
    /// discard it.
    /// </summary>
    static readonly PbResListHolder<CountryInfo, CountryData> _countryInfo =
        new(PathOf("countryinfo"), _ClearCountryInfo) { TagExcludeZone = true };
    static readonly PbResListHolder<ProvinceInfo, ProvinceData> _provinceInfo = new(PathOf("provinceinfo"), _ClearProvinceDataInfo);
    /// <summary>
    /// The callback only clears the groups by pool. The next GetOnPoolLoadingRankData builds them
    /// from the new rows.
    /// </summary>
    static readonly PbResListHolder<LoadingRankInfo, LoadingRankData> _loadingRankInfo =
        new(PathOf("loadingrankinfo"), _ClearLoadingRankInfo);
    /// <summary>
    /// The five tournament tables share one callback, which reads all five. When files are updated,
    /// each holder drops its rows and rebuilds all dictionaries, so these are complete only after
    /// the last of the five was notified.
    /// </summary>
    static readonly PbResListHolder<TournamentInfo, TournamentData> _tournamentInfo = new(PathOf("tournament"), InitTournamentData);
    static readonly PbResListHolder<TournamentClassInfo, TournamentClassData> _tournamentClassInfo =
        new(PathOf("tournamentclass"), InitTournamentData);
    static readonly PbResListHolder<TournamentRoundInfo, TournamentRoundData> _tournamentRoundInfo =
        new(PathOf("tournamentround"), InitTournamentData);
    static readonly PbResListHolder<TournamentGamesInfo, TournamentGamesData> _tournamentGamesInfo =
        new(PathOf("tournamentgame"), InitTournamentData);
    static readonly PbResListHolder<TournamentAwardsInfo, TournamentAwardsData> _tournamentAwardsInfo =
        new(PathOf("tournamentaward"), InitTournamentData);
    static readonly PbResListHolder<Msg.ChessInfo, ChessData> _chessDataConfig = new(PathOf("chessinfo"));
    static readonly PbResListHolder<CumulativeInfo, CumulativeData> _cumulativeConfig =
        new(PathOf("cumulateinfo")) { IdOf = row => row.Id };
    static readonly PbResListHolder<CommunityRedirection, CommunityRedirectionData> _communityRedirectionConfig =
        new(PathOf("communityredirection"));
    public static readonly PbResListHolder<VideoCGInfo, VideoCGData> GameCGDatas = new(PathOf("videocginfo"));
    static readonly PbResListHolder<GuideInfo, GuideData> _guidesSequence = new(PathOf("guideinfo"));
    static readonly PbResListHolder<GuildLevelInfo, GuildLevelData> _guildLevelConfig = new(PathOf("guildlevelinfo"), _ReloadGuildLvCfg);
    static readonly PbResListHolder<GuildTagInfo, GuildTagData> _guildTagConfig = new(PathOf("guildtaginfo"), _ReloadTags);
    /// <summary>
    /// A single record: the file of the player's country replaces the shared one as a whole, where
    /// a list holder would append its rows.
    /// </summary>
    static readonly PbResHolder<GuildCommonInfo> _guildCommonConfig = new(PathOf("guildcommoninfo"), _ReloadGuildCommonCfg);

    /// <summary>
    /// From here on the holders belong to the instance. They register for updates when constructed
    /// and stay registered until Dispose, so another instance would add a second set.
    /// </summary>
    readonly PbResListHolder<PropInfo, PropData> _propInfo = new(PathOf("propinfo")) { IdOf = row => row.Id };
    public readonly PbResListHolder<ModeInfo, ModeData> ModeInfo = new(PathOf("modeinfo")) { IdOf = row => (uint)row.Mode };
    readonly PbResHolder<CommonInfo> _commonCfgInfo = new(PathOf("common"));
    public readonly PbResListHolder<PassportLevelInfo, PassportLevelData> BPLVDatas = new(PathOf("passportlevelinfo"));
    /// <summary>
    /// Without IdOf this table has no index; read it through Datas, as Find would fail on the first
    /// row.
    /// </summary>
    internal readonly PbResListHolder<PassportLevelAwardInfo, PassportLevelAwardData> BPAwardDatas = new(PathOf("passportlvlawardinfo"));
    readonly PbResListHolder<PassportTaskInfo, PassportTaskData> _bPTaskDatas = new(PathOf("passporttaskinfo"));
    internal readonly PbResListHolder<PassportInfo, PassportData> BPDatas = new(PathOf("passportinfo")) { IdOf = row => row.Id };
    readonly PbResListHolder<PassportTypeInfo, PassportTypeData> _bPDatasType =
        new(PathOf("passporttypeinfo")) { IdOf = row => row.TypeId };
    readonly PbResListHolder<PassportShopInfo, PassportShopData> _bPShopDatas = new(PathOf("passportshopinfo"));
    public readonly PbResListHolder<PassportPeriodInfo, PassportPeriodData> BPPeriodDatas =
        new(PathOf("passportperiodinfo")) { IdOf = row => row.Id };
    readonly PbResHolder<StaffInfo> _staffInfo = new(PathOf("staffinfo"));
    readonly PbResListHolder<RankSeasonEvalInfo, RankSeasonEvalData> _seasonEvalDatas = new(PathOf("rankseasoneval"));
    readonly PbResListHolder<SeasonInfo, SeasonData> _seasonInfoDatas = new(PathOf("seasoninfo")) { IdOf = row => row.Id };
    /// <summary>
    /// Find takes a rule here.
    /// </summary>
    readonly PbResListHolder<MeleeInfo, MeleeData> _meleeDatas = new(PathOf("meleeinfo")) { IdOf = row => row.Rule };
    readonly PbResListHolder<FallInfo, FallData> _boxFallInfo = new(PathOf("fallInfo")) { IdOf = row => row.ID };
}
