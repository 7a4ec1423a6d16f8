/*
 * Checks how CfgDataMgr, SkipAppConfig and PbResDictHolder turn packaged tables into lookups. The
 * constructor packs the common tables and variants ending in _2, which apply when the country code
 * is JP, whose Zone is 2. Tests that add or damage a table call NotifyResUpdate before reading it,
 * because what has been read is kept until then.
 */
namespace Mirevo.Client.Tests.Config;

[Collection(nameof(Game))]
public sealed class TableTests : IDisposable
{
    readonly TestPackage _package = new();

    public TableTests()
    {
        // CN stands before JP but has the higher Sort, while HX and A0 have none. The test of
        // continents rests on this.
        _package.AddTable("countryinfo", new CountryInfo
        {
            Datas =
            {
                new CountryData { Country = "CN", Continent = "Asia", Sort = 2, Zone = 1 },
                new CountryData { Country = "HX", Continent = "Asia" },
                new CountryData { Country = "JP", Continent = "Asia", Sort = 1, Zone = 2 },
                new CountryData { Country = "A0", Continent = "Other" },
            },
        });
        // Id 2 appears twice to show that lookups by id and by type treat duplicates differently.
        _package.AddTable("iteminfo", new ItemInfo
        {
            Datas = { Item(1, "all"), Item(2, "3|7"), Item(2, "5") },
        });
        _package.AddTable("iteminfo_2", new ItemInfo { Datas = { Item(1, "zone") } });
        _package.AddTable("common_2", new CommonInfo { PvpConfirmMaxTime = 22 });
        _package.AddTable("common", new CommonInfo { PvpConfirmMaxTime = 11 });
        Begin();
    }

    static CfgDataMgr Tables => CfgDataMgr.Instance;

    public void Dispose()
    {
        _package.Dispose();
        // Comes after the package is gone, so that its rows don't linger in the shared managers.
        Begin();
    }

    /// <summary>What an earlier test has read counts no more.</summary>
    static void Begin()
    {
        ResUtility.NotifyResUpdate();
        // The detour through another code makes CN a change even if it was already set.
        CfgDataMgr.CfgCountryCode = "none";
        CfgDataMgr.CfgCountryCode = "CN";
    }

    static ItemData Item(uint id, string belong) => new() { Id = id, Type = ITEMTYPE.Scene, Belong = belong };

    [Fact]
    public void ItemsAreFoundByIdTypeAndOwner()
    {
        // By id the later of two rows wins, while the list by type keeps all three.
        Assert.Equal("5", Tables.GetItemBaseData(2)!.Belong);
        Assert.Equal(3, Tables.GetItemBaseDatasByType(ITEMTYPE.Scene)!.Count);
        // Belong is a list of owner ids split at '|', where "all" fits any owner. The ids are
        // compared whole: 77 must not match the 7 in "3|7".
        Assert.Equal(["all", "3|7"], Tables.GetBelongItemsByOwnId(ITEMTYPE.Scene, 7).Select(row => row.Belong));
        Assert.Equal(["all"], Tables.GetBelongItemsByOwnId(ITEMTYPE.Scene, 77).Select(row => row.Belong));
        Assert.Null(Tables.GetItemBaseData(9));
        Assert.Equal(ITEMTYPE.Null, Tables.GetItemType(9));
    }

    [Fact]
    public void AnotherCountryBringsItsOwnRows()
    {
        Assert.Equal("all", Tables.GetItemBaseData(1)!.Belong);
        Assert.Equal(11u, Tables.CommonCfgInfo!.PvpConfirmMaxTime);
        CfgDataMgr.CfgCountryCode = "JP";
        Assert.Equal("zone", Tables.GetItemBaseData(1)!.Belong);
        // By id the row of the zone replaces the common one, but the list by type holds both: 3 +
        // 1 = 4.
        Assert.Equal(4, Tables.GetItemBaseDatasByType(ITEMTYPE.Scene)!.Count);
        Assert.Equal(22u, Tables.CommonCfgInfo!.PvpConfirmMaxTime);
    }

    [Fact]
    public void CountriesStandUnderTheirContinents()
    {
        Assert.Equal(["Asia", "Other"], CfgDataMgr.ContinentList);
        // Sorted by Sort, so JP with 1 precedes CN with 2. HX has no Sort and is left out, though
        // it can still be found by its code.
        Assert.Equal(["JP", "CN"], Tables.GetCountryDataByArea("Asia")!.Select(row => row.Country));
        // The continent stays in the list though its one country has no Sort.
        Assert.Empty(Tables.GetCountryDataByArea("Other")!);
        Assert.Equal("HX", Tables.GetCountryDataByCountry("HX")!.Country);
        // An unknown code gives CN instead of null.
        Assert.Equal("CN", Tables.GetCountryDataByCountry("nowhere")!.Country);
    }

    /// <summary>A site that doesn't exist yet has no button.</summary>
    [Fact]
    public void CommunityPagesAreShownWhereTheyExist()
    {
        // Page 1 alone passes for sv: page 2 has a host ending in .invalid, and page 3 isn't open.
        _package.AddTable("communityredirection", new CommunityRedirection { Datas = { Page(1, "https://pages.example/a"),
            Page(2, "https://example.invalid/b"), Page(3, "https://pages.example/c", isOpen: false) } });
        ResUtility.NotifyResUpdate();
        Assert.Equal([1], SkipAppConfig.Instance.GetAppSkipDataByChannel("sv").Select(page => page.ID));
        Assert.Empty(SkipAppConfig.Instance.GetAppSkipDataByChannel("orsk"));

        static CommunityRedirectionData Page(int id, string url, bool isOpen = true) =>
            new() { ID = id, ChannelType = PackChannel.InlandPhone, Url = url, OpenID = isOpen };
    }

    [Fact]
    public void DamagedOrMissingTableIsEmptyAndUnknownFieldsAreSkipped()
    {
        // These two tables can't be parsed. The third can, despite fields its message doesn't
        // know.
        _package.Write("Config/resbin/meleeinfo.bin", [0x0a, 0x7f, 1]);
        _package.Write("Config/resbin/common.bin", [0x0a, 0x7f, 1]);
        _package.Write("Config/resbin/modeinfo.bin", [0x0a, 5, 0x08, 1, 0xfa, 0x07, 0, 0xfa, 0x07, 0]);
        ResUtility.NotifyResUpdate();
        _package.TakeLog();
        Assert.Null(Tables.GetMeleeData(1));
        Assert.Single(_package.TakeLog());
        Assert.Null(Tables.CommonCfgInfo);
        // The second read must not try and log again; the failure is remembered.
        Assert.Null(Tables.CommonCfgInfo);
        Assert.Single(_package.TakeLog());
        Assert.Equal([PVPMODE.MirevoRank], Tables.GetAllModelData());
        // This table isn't packed by the test. Being absent gives an empty list and, unlike
        // damage, no line in the log.
        Assert.Empty(Tables.GetAllBattlePassportLvUpData());
        Assert.Empty(_package.TakeLog());
    }

    /// <summary>
    /// Four rows take turns, so week 6 is 6 - 4 = 2. Weeks 8 and 0 leave no remainder and get the
    /// last row; a negative week has none.
    /// </summary>
    [Theory]
    [InlineData(4, 4u)]
    [InlineData(6, 2u)]
    [InlineData(8, 4u)]
    [InlineData(0, 4u)]
    [InlineData(-1, null)]
    public void MeleeRulesTakeTurns(int week, uint? expected)
    {
        _package.AddTable("meleeinfo",
            new MeleeInfo { Datas = { Enumerable.Range(1, 4).Select(i => new MeleeData { Week = (uint)i, Rule = (uint)i * 10 }) } });
        ResUtility.NotifyResUpdate();
        Assert.Equal(expected, Tables.GetMeleeData(week)?.Week);
        // Each rule is ten times its week, so the same row must turn up. Without a row, 5 * 10 =
        // 50 asks for a rule that doesn't exist.
        Assert.Equal(expected, Tables.GetMeleeDataByRule((expected ?? 5) * 10)?.Week);
    }

    /// <summary>
    /// Each level needs 100. From level 5 with 30, a gain of 100 leaves -70, and the 100 of level 4
    /// brings that to 30. A gain larger than everything earned stops at level 1 with 0.
    /// </summary>
    [Theory]
    [InlineData(5, 30, 100, 4, 30)]
    [InlineData(5, 30, 30, 5, 0)]
    [InlineData(5, 30, 10, 5, 20)]
    [InlineData(1, 5, 50, 1, 0)]
    [InlineData(3, 0, 1000, 1, 0)]
    public void LevelBeforeAGainFollowsFromThatAfterIt(uint level, uint exp, uint gain, uint startLevel, uint startExp)
    {
        _package.AddTable("accountlevelinfo",
            new AccountLevelInfo { Datas = { Enumerable.Range(1, 5).Select(i => new LevelData { Level = (uint)i, NeedExp = 100 }) } });
        ResUtility.NotifyResUpdate();
        Tables.GetAccountStartData(level, exp, gain, out var foundLevel, out var foundExp);
        Assert.Equal((startLevel, startExp), (foundLevel, foundExp));
        // A level beyond the table gives its last row.
        Assert.Equal(5u, Tables.GetAccountLevelData(99)!.Level);
    }

    [Fact]
    public void LineUpsAreOfferedOnceInEachMode()
    {
        _package.AddTable("lineupinfo", new LineUpInfo { Datas = { new LineUpData { RaceId = 1 } } });
        _package.AddTable("genreinfo", new GenreInfo
        {
            Datas =
            {
                new GenreData { RaceId = 1, Name = "a", ChessList = "1001100|x|1002100", Modes = { 0, 1 }, VideoId = 7 },
                new GenreData { RaceId = 1, Name = "a", ChessList = "1003100", Modes = { 1 }, VideoId = 7 },
                new GenreData { RaceId = 2, Name = "b", ChessList = "1003100", Modes = { 1 } },
            },
        });
        ResUtility.NotifyResUpdate();
        // Mode 1 is named by three rows. The second repeats race and name of the first, and the
        // third has a race without a row in lineupinfo, so one remains. The x in its ChessList is
        // skipped.
        Assert.Equal([1001100u, 1002100u], Assert.Single(Tables.RecommandList(1)!).ChessArray);
        // A mode no row names shares the list of mode 0.
        Assert.Same(Tables.RecommandList(0), Tables.RecommandList(5));
        Assert.Equal(3, Tables.GetAllGenreData().Count);
        // Two rows share video 7, which is listed once; the row without a video adds nothing.
        Assert.Equal([7u], Tables.GetAllGenreVideoIds());
    }

    [Fact]
    public void LoadingTipsAreThoseForAllAndTheModesOwn()
    {
        static LoadingRankData Tip(uint id, uint pool, uint level = 0) => new() { Id = id, PoolId = pool, UnlockLevel = level };
        _package.AddTable("loadingrankinfo", new LoadingRankInfo { Datas = { Tip(1, 1), Tip(2, 1, 10), Tip(3, 3), Tip(4, 2) } });
        ResUtility.NotifyResUpdate();
        SelfPlayerInfo.PlayerInfo.Level = 9;
        // Pool 1 is for both modes and pool 3 for Melee; pool 2 belongs to neither. Tip 2 unlocks
        // at level 10, and the player has 9.
        Assert.Equal([1u, 3u], Tables.LoadingTipsOf(PVPMODE.Melee).Select(tip => tip.Id));
        Assert.Equal([1u], Tables.LoadingTipsOf(PVPMODE.Custom).Select(tip => tip.Id));
        // The choice is random, so the test can just ask whether it is one of the permitted tips.
        Assert.Contains(Tables.GetRandomLoadingTextrueAndTips(PVPMODE.Melee)!.Id, new[] { 1u, 3u });
    }

    [Fact]
    public void GuildRolesGetTheirRightsWithAnUpdate()
    {
        _package.AddTable("guildcommoninfo", new GuildCommonInfo { ViceAteventJurisdiction = "1,2,x,4" });
        _package.AddTable("guildlevelinfo",
            new GuildLevelInfo { Datas = { new GuildLevelData { GuildLevel = 5 }, new GuildLevelData { GuildLevel = 2 } } });
        ResUtility.NotifyResUpdate();
        // The x is no number and is skipped without losing the 4 behind it.
        Assert.Equal([1, 2, 4], Tables.GetAuthorityByRoleType(GUILDROLETYPE.Vice)!);
        Assert.True(Tables.TryGetSetRoleNeedAuthority(GUILDROLETYPE.Officer, out var right) && right == 11);
        Assert.False(Tables.TryGetSetRoleNeedAuthority(GUILDROLETYPE.Owner, out _));
        // The highest level counts, not the last row, which has 2.
        Assert.Equal(5, CfgDataMgr.GuildLvMax);
        Assert.Equal(1001, Tables.TryGetDefaultTagIdByType(GuildTagType.Logo));
    }

    [Fact]
    public void RowsByKeyAreReplacedByThoseOfTheCountry()
    {
        using var holder = new PbResDictHolder<ItemInfo, uint, ItemData>("Id", "Config/resbin/iteminfo.bin");
        // The key is given as a property's name. One that the row doesn't have leaves the
        // dictionary empty instead of throwing.
        using var without = new PbResDictHolder<ItemInfo, uint, ItemData>("Nothing", "Config/resbin/iteminfo.bin");
        Assert.Equal("all", holder.GetData(1)!.Belong);
        // The holder follows a change of country without NotifyResUpdate.
        CfgDataMgr.CfgCountryCode = "JP";
        Assert.Equal("zone", holder.GetData(1)!.Belong);
        Assert.Empty(without.Dict);
    }
}
