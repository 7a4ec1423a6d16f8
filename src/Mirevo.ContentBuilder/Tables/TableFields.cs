namespace Mirevo.ContentBuilder;

/// <summary>What the fields of tables refer to. Each is named "Message.Field"; a text may hold several references.</summary>
static class TableFields
{
    public static readonly HashSet<string> Texts =
    [
        "ItemData.Name", "ItemData.Desc", "ItemData.ShareCheckerboard", "ItemData.AchieveExplain", "ChessPlayerData.Name",
        "CupData.Name", "ChargeData.Desc", "SeasonData.CondDesc", "RankSeasonEvalData.Desc", "LoadingRankData.LanguageId",
        "MeleeData.CondDesc", "MeleeData.Desc", "CountryData.Country", "CountryData.Continent",
        "ProvinceData.ProvinceShorthand", "ProvinceData.Content", "GenreData.Name", "GenreData.Desc", "GenreData.AdvantageList",
        "GenreData.WeaknessList", "GenreData.ShareName", "GenreData.ShareTex", "PassportPeriodData.Name",
        "PassportTaskData.Title", "PassportTaskData.Desc", "MoreStrongerData.Name", "MoreStrongerData.Desc", "ChessShareData.CharacterTex",
        "ChessShareData.CharacterDec", "ChessSkinSeriesData.ChessSkinName", "FitAvoidItem.LanguageId", "MarqueeItem.Announce",
        "QuestionnaireContent.Content", "CommunityRedirectionData.TitleDesc", "SteamRoportData.Reporttypekey",
        "SteamMapLanguageData.MapKey", "TournamentData.TournamentName", "TournamentData.TournamentLabelDes",
        "TournamentRoundData.TournamentRoundName", "TournamentGamesData.TournamentGamesName", "ActivityGroupData.TabName",
        "ActivityData.Title", "ActivityData.Desc",
    ];

    /// <summary>Texts in whose place some rows have a sprite, or its rank.</summary>
    public static readonly HashSet<string> TextsOrSprites = ["ActivityData.Title", "ActivityData.Desc"];

    public static readonly HashSet<string> Sprites =
    [
        "ItemData.Icon", "ChessPlayerData.Icon", "CupData.Icon", "CupData.Icon2", "CupData.Icon3", "LoadingRankData.Icon",
        "LineUpData.Icon", "CountryData.CountryLog", "MoreStrongerData.Icon", "CommunityRedirectionData.Icon",
        "GuildTagData.Icon", "ChessShareData.Name", "PassportPeriodData.BuyPassportADS",
    ];

    /// <summary>Names of rows, and the field that bears the name there.</summary>
    public static readonly Dictionary<string, string> Rows = new()
    {
        ["Award.Id"] = Goods, ["Consume.Id"] = Goods, ["ChessPlayerData.Skins"] = Goods, ["ComposeData.Id"] = Goods,
        ["CumulativeAward.Reward"] = Goods, ["PropData.Id"] = Goods, ["PropData.KeyId"] = Goods, ["PropData.DeductionId"] = Goods,
        ["PropData.PurchaseItemId"] = Goods, ["RandChestAward.Reductiontype"] = Goods, ["PassportPeriodData.ShowAwards"] = Goods,
        ["TournamentAwardsData.TournamentPointId"] = Goods, ["ChessSkinSeriesData.SkinIds"] = Goods,
        ["ChessSkinSeriesData.Lv1ExchangeType"] = Goods, ["ChessSkinSeriesData.Lv2ExchangeType"] = Goods,
        ["ChessSkinSeriesData.Lv3ExchangeType"] = Goods, ["CommonInfo.DefaultHeadPics"] = Goods, ["CommonInfo.BattleStarPriceId"] = Goods,
        ["CommonInfo.ShareRewardUserInfoId"] = Goods, ["CommonInfo.ShareRewardFriendRankId"] = Goods,
        ["CommonInfo.ShareRewardPVPCountId"] = Goods, ["CommonInfo.ShareRewardChessId"] = Goods,
        ["CommonInfo.ShareRewardCalendarId"] = Goods, ["ItemData.Belong"] = "ChessPlayerData.Id",
        ["PropData.PoolId"] = "RandChestAward.PoolId", ["PropData.FallId"] = "FallData.ID",
        ["PropData.CumulativeRewardId"] = "CumulativeData.Id", ["PropData.PurchaseId"] = PassType, ["PropData.PassportTypeId"] = PassType,
        ["PassportData.TypeId"] = PassType, ["PassportTypeData.Recommend"] = PassType, ["PassportData.Period"] = PassPeriod,
        ["PassportTaskData.Season"] = PassPeriod, ["PassportLevelAwardData.Season"] = PassPeriod,
        ["PassportShopData.SeasonId"] = PassPeriod, ["SeasonData.Cup"] = "CupData.Cup", ["RankSeasonEvalData.Cup"] = "CupData.Cup",
        ["RankSeasonEvalData.Season"] = "SeasonData.Id", ["ActivityData.GroupId"] = EventGroup, ["ItemExchangeItem.GroupId"] = EventGroup,
        ["ActReturnRewardItem.GroupId"] = EventGroup, ["GenreData.RaceId"] = "LineUpData.RaceId",
        ["LineUpData.RaceId"] = BattleRows.Synergies, ["GenreData.ChessList"] = BattleRows.Pieces,
        ["GenreData.PriorChessList"] = BattleRows.Pieces, ["MeleeData.Rule"] = BattleRows.MeleeRules,
    };

    /// <summary>Texts that the game finds by the value of a field: the keys, with the value's place.</summary>
    public static readonly (string Field, string Key)[] TextsByValue =
    [
        ("ModeData.Mode", "Mode_Type_{0}"), ("ItemData.Type", "ItemType_{0}"), ("MeleeData.Rule", "MeleeTaskRule_{0}_Title"),
        ("MeleeData.Rule", "MeleeTaskRule_{0}_Backstory"), ("CupData.Cup", "Ranking_CupName_{0:00}"),
        ("PassportTypeData.TypeId", "BattlePass_PlanName_GeneralName_{0}"),
    ];

    const string EventGroup = "ActivityGroupData.Id";
    const string Goods = "ItemData.Id", PassType = "PassportTypeData.TypeId", PassPeriod = "PassportPeriodData.Id";
}
