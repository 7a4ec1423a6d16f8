namespace Mirevo.LocalServer;

/// <summary>The packaged tables, read once when somebody asks. A missing or damaged file is an empty table.</summary>
sealed class Tables(ServerOptions options)
{
    readonly Dictionary<string, IMessage> _loaded = [];

    public ItemInfo Items => Get<ItemInfo>("iteminfo");
    public ChessPlayerInfo Avatars => Get<ChessPlayerInfo>("chessplayerinfo");
    public CountryInfo Countries => Get<CountryInfo>("countryinfo");
    public ProvinceInfo Provinces => Get<ProvinceInfo>("provinceinfo");
    public AccountLevelInfo Levels => Get<AccountLevelInfo>("accountlevelinfo");
    public SetNameInfo Renames => Get<SetNameInfo>("setname");
    public ModeInfo Modes => Get<ModeInfo>("modeinfo");
    public EvalInfo MatchMoney => Get<EvalInfo>("evalinfo");
    public MultiConfigInfo Worn => Get<MultiConfigInfo>("multiconfiginfo");
    public PropInfo Props => Get<PropInfo>("propinfo");
    public RandChestAwardInfo ChestAwards => Get<RandChestAwardInfo>("randchestawardinfo");
    public CumulativeInfo ChestExtras => Get<CumulativeInfo>("cumulateinfo");
    public ComposeInfo Recipes => Get<ComposeInfo>("composeinfo");
    public ChessSkinSeriesInfo SkinSeries => Get<ChessSkinSeriesInfo>("chessskinseriesinfo");
    public SeasonInfo Seasons => Get<SeasonInfo>("seasoninfo");
    public RankSeasonEvalInfo SeasonAwards => Get<RankSeasonEvalInfo>("rankseasoneval");
    public CupInfo Cups => Get<CupInfo>("cupinfo");
    public PassportPeriodInfo PassportPeriods => Get<PassportPeriodInfo>("passportperiodinfo");
    public PassportInfo Passports => Get<PassportInfo>("passportinfo");
    public PassportTypeInfo PassportTypes => Get<PassportTypeInfo>("passporttypeinfo");
    public PassportLevelInfo PassportLevels => Get<PassportLevelInfo>("passportlevelinfo");
    public PassportLevelAwardInfo PassportAwards => Get<PassportLevelAwardInfo>("passportlvlawardinfo");
    public PassportTaskInfo PassportTasks => Get<PassportTaskInfo>("passporttaskinfo");
    public PassportShopInfo PassportShop => Get<PassportShopInfo>("passportshopinfo");
    public DaySignAwardInfo DayGifts => Get<DaySignAwardInfo>("DaySignAwardInfo");
    public MonthShareAwardInfo ShareGifts => Get<MonthShareAwardInfo>("MonthShareAwardInfo");
    public MeleeInfo Melees => Get<MeleeInfo>("meleeinfo");
    public ActivityGroupInfo EventGroups => Get<ActivityGroupInfo>("activitygroupinfo");
    public ActivityInfo EventTasks => Get<ActivityInfo>("activityinfo");
    public ActReturnRewardInfo ReturnGifts => Get<ActReturnRewardInfo>("returnRwdInfo");
    public QuestionnaireInfo Surveys => Get<QuestionnaireInfo>("QuestionnaireInfo");
    public GroupPayInfo GroupPacks => Get<GroupPayInfo>("actGroupBuyInfo");
    public ItemExchangeInfo Exchanges => Get<ItemExchangeInfo>("itemexchinfo");
    public GuildCommonInfo GuildRules => Get<GuildCommonInfo>("guildcommoninfo");
    public GuildTagInfo GuildTags => Get<GuildTagInfo>("guildtaginfo");
    public GuildLevelInfo GuildLevels => Get<GuildLevelInfo>("guildlevelinfo");
    public ObserveTaskInfo WatchBoxes => Get<ObserveTaskInfo>("observetask");
    public TournamentInfo Tournaments => Get<TournamentInfo>("tournament");
    public TournamentClassInfo TournamentClasses => Get<TournamentClassInfo>("tournamentclass");
    public TournamentRoundInfo TournamentRounds => Get<TournamentRoundInfo>("tournamentround");
    public TournamentGamesInfo TournamentGames => Get<TournamentGamesInfo>("tournamentgame");
    public TournamentAwardsInfo TournamentAwards => Get<TournamentAwardsInfo>("tournamentaward");
    public ChargeInfo Charges => Get<ChargeInfo>("chargeinfo");
    public GenreInfo Genres => Get<GenreInfo>("genreinfo");
    public LineUpInfo LineUps => Get<LineUpInfo>("lineupinfo");
    public CommonInfo Common => Get<CommonInfo>("common");

    public ItemData? Item(uint id) => Items.Datas.FirstOrDefault(row => row.Id == id);

    /// <summary>Matches of other modes give neither candy nor experience.</summary>
    public bool ChangesExperience(PVPMODE mode) => Modes.Datas.Any(row => row.Mode == mode && row.ChangeExp);

    /// <summary>Such things are in use or not, so one of each is enough.</summary>
    public bool IsWorn(ItemData item) => Worn.Datas.Any(row => row.Type == item.Type);

    /// <summary>The client leaves out goods that it doesn't know, and nobody would see why.</summary>
    public void NoteUnknown(IEnumerable<CSDTItem> goods)
    {
        if (Items.Datas.Count == 0)
            return;
        foreach (var item in goods.Where(item => Item(item.Id) == null))
            options.Log($"Goods {item.Id} have no row in the item table; the client won't show them.");
    }

    /// <summary>The highest rank for the score.</summary>
    public uint CupOf(uint score) => Cups.Datas.Where(cup => cup.Score <= score).Select(cup => cup.Cup).DefaultIfEmpty().Max();

    /// <summary>With which score somebody begins a season who had this one at the end of the last.</summary>
    public uint ResetScore(uint score) => Cups.Datas.FirstOrDefault(cup => cup.Cup == CupOf(score))?.SeasonResetScore ?? score / 2;

    public PropData? Prop(uint id) => Props.Datas.FirstOrDefault(row => row.Id == id);

    /// <summary>The ranked season that runs now.</summary>
    public SeasonData? CurrentSeason(TimeProvider clock)
    {
        var now = Calendar.Now(clock);
        return Seasons.Datas.FirstOrDefault(season => Calendar.Seconds(season.BeginDate, clock) <= now
            && now <= Calendar.Seconds(season.EndDate, clock));
    }

    /// <summary>The period whose battle pass runs now.</summary>
    public PassportPeriodData? CurrentPass(TimeProvider clock)
    {
        var now = Calendar.Now(clock);
        return PassportPeriods.Datas.FirstOrDefault(period =>
            Calendar.Seconds(period.PassportBeginDate, clock) <= now && now <= Calendar.Seconds(period.PassportEndDate, clock));
    }

    /// <summary>The rules take turns, week by week.</summary>
    public MeleeData? MeleeOf(uint week)
    {
        var rows = (uint)Melees.Datas.Count;
        return rows == 0 ? null : Melees.Datas.FirstOrDefault(row => row.Week == (week + rows - 1) % rows + 1);
    }

    /// <summary>The largest team that a mode takes.</summary>
    public int MostOf(PVPMODE mode) => (int)Math.Max(1, Modes.Datas.FirstOrDefault(row => row.Mode == mode)?.TeamPlayerNum ?? 1);

    /// <summary>How many play together.</summary>
    public int CampSize(MatchKind kind) => (int)Math.Max(1, kind.Applied == PVPMODE.Melee
        ? Melees.Datas.FirstOrDefault(row => row.Rule == kind.MeleeRule)?.CampPlayerCount ?? 1
        : Modes.Datas.FirstOrDefault(row => row.Mode == kind.Applied)?.CampPlayerCount ?? 1);

    T Get<T>(string name) where T : class, IMessage, new()
    {
        if (_loaded.TryGetValue(name, out var table))
            return (T)table;
        var fresh = Read<T>(Path.Combine(options.ConfigFolder ?? "", "resbin", name + ".bin"));
        if (fresh == null)
            options.Log($"The table {name} is missing or damaged; it counts as empty.");
        _loaded.Add(name, fresh ??= new T());
        return fresh;
    }

    T? Read<T>(string path) where T : class, IMessage, new()
    {
        if (options.ConfigFolder == null || !File.Exists(path))
            return null;
        try
        {
            var table = new T();
            table.MergeFrom(File.ReadAllBytes(path));
            return table;
        }
        catch (InvalidProtocolBufferException)
        {
            return null;
        }
    }
}
