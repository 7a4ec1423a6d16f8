/*
 * Opens the workshop windows with made-up data, so that they can be looked at without a catalogue.
 * All maps a window's name, with a suffix for a second view of it, to an action that first fills
 * the managers and then opens the window. Most map samples go through FillMaps, which writes eight
 * maps and a login answer into the shared WorkshopMgr. Windows that would wait for an answer get
 * it directly after opening, because their instance has to exist first.
 */
namespace Mirevo.Client.Lobby;

sealed class MapSamples : WindowSamples
{
    /// <summary>
    /// Ids run from here, so the eight names give 101 to 108. CoverOf looks for package pictures
    /// under the same numbers.
    /// </summary>
    const int FirstMap = 101;

    /// <summary>
    /// The length decides how many maps there are. The names also serve for players 1 to 3 and for
    /// the first seven tags, so the list can't become shorter than seven.
    /// </summary>
    static readonly string[] _names =
        ["Moonwell", "Gilded Shore", "Trophy Hunt", "Pair Dance", "Wild Supper", "Masked Ball", "The Loud One", "Birthday Table"];
    /// <summary>
    /// Maps take these in turn by index. The repeated Combat is dropped by Distinct in the tag
    /// sample, which leaves three groups.
    /// </summary>
    static readonly string[] _kinds = ["Combat", "Riches", "Combat", "Line-ups"];

    public override Dictionary<string, Action> All => new()
    {
        [nameof(UIBattleLoading) + "-map"] = static () =>
        {
            // Created before the loading starts, so that it already listens when the screen wants
            // its map described.
            MapLoading.CreateInstance();
            LoadingSamples.Load(new() { MapId = FillMaps().Id });
        },
        [nameof(UIWorkshopPutRewardPlayerListPopup)] = () =>
        {
            // The ids must agree with the member ids and the bets below. The index is the id
            // itself, so player 1 is called Gilded Shore and _names[0] isn't used here.
            for (uint id = 1; id <= 3; id++)
                PlayerInfoManager.Instance.FillPlayerBaseInfo(new CSDTPlayerBaseInfo { Id = $"{id}", UsrName = _names[id] });
            TeamManager.Instance.CreateTeam(512_730, PVPMODE.Custom, "");
            TeamManager.Instance.InitRoom(new TeamOPSetting { Bounty = new() { CurrencyId = 1000, CurrencyMin = 10, CurrencyMax = 200 } },
                []);
            TeamManager.Instance.MemberIds.AddRange(["1", "2", "3"]);
            // Player 3 is a member without an entry among the bets, so the list also has somebody
            // who put in nothing.
            TeamManager.Instance.CustomInfo.InitBetFromPlayerData(new CSDTBetData { AuthorId = "7", BetFromAuthor = 300,
                BetFromPlayers = { ["1"] = 40, ["2"] = 10 } });
            UIWorkshopPutRewardPlayerListPopup.OpenUI();
        },
        [nameof(UIWorkshopRoomPutRewardPopup)] = () =>
        {
            UIWorkshopRoomPutRewardPopup.ShowPopup();
            UIWorkshopRoomPutRewardPopup.Instance.InitUI(new BountySetting { CurrencyId = 1000, CurrencyMin = 10, CurrencyMax = 200 });
        },
        [nameof(UIHallWorkshop)] = () =>
        {
            FillMaps();
            // Set before ShowUI, so that the ids are there when the window is first shown.
            UIHallWorkshop.DataIds = [.. Enumerable.Range(FirstMap, _names.Length)];
            UIHallWorkshop.ShowUI(null);
        },
        [nameof(UIHallMapsLibrary)] = () =>
        {
            FillMaps();
            UIHallMapsLibrary.ShowUI(null);
            // Page 1 of 1 is a last page by the rule in MapPages.Add.
            UIHallMapsLibrary.Instance.GetPageInfo(new WorkshopPageInfo { PageNum = 1, Pages = 1,
                IdList = [.. Enumerable.Range(FirstMap, _names.Length)] });
        },
        [nameof(UIHallMapsCollect)] = () =>
        {
            FillMaps();
            UIHallMapsCollect.ShowUI(null);
        },
        [nameof(UIHallMapsCollect) + "-edit"] = () =>
        {
            FillMaps();
            UIHallMapsCollect.ShowUI(null);
            UIHallMapsCollect.Instance.OnEdit();
        },
        [nameof(UIHallMapDetails)] = () => OpenDetails(),
        [nameof(UIHallMapDetails) + "-author"] = () =>
        {
            OpenDetails();
            UIHallMapDetails.Instance.OnAuthorInfo();
        },
        [nameof(UIHallWorkshopMatch)] = () =>
        {
            FillMaps();
            // Variant 3 is one of the two that Map gives each map, and the one that costs a
            // ticket.
            UIHallWorkshopMatch.ShowUI(new WorkshopMatchData { MapId = FirstMap, SubModeInfoId = 3 });
        },
        [nameof(UIMapRules)] = () => UIMapRules.OpenUI("All mana that pieces gain is doubled.\nEverything else follows the classic rules."),
        [nameof(UIMapsReport)] = () => UIMapsReport.OpenUI(FirstMap),
        [nameof(UIMapsTag)] = () =>
        {
            UIMapsTag.OpenUI(null);
            // Tag ids are the group's number times ten plus 0 to 6: group 1 gets 10 to 16. With at
            // most ten tags in a group they stay distinct, which matters because StrategyTagBtn
            // compares ids. ParentId leads UIMapsTag back to the group.
            UIMapsTag.Instance.GetTagInfo([.. _kinds.Distinct().Select((kind, i) => new WorkshopLibraryFilterTagData
            {
                ModeTagData = new() { Id = i, Name = kind },
                StrategyTagDatas = [.. Enumerable.Range(0, 7)
                    .Select(tag => new WorkshopFilterStrategyTagData { Id = i * 10 + tag, Name = _names[tag], ParentId = i })],
            })]);
        },
        [nameof(UIWorkshopGameRulePopup)] = () =>
        {
            FillMaps();
            UIWorkshopGameRulePopup.OpenUI(FirstMap, 1);
        },
        [nameof(UIPopupWorkshopPlayTips)] = () =>
        {
            FillMaps();
            // Needs FillMaps before it, since TicketNotice opens nothing for a variant it can't
            // find.
            UIPopupWorkshopPlayTips.OpenUI(FirstMap, 3);
        },
        [nameof(UIRoomListWorkshopSelectPopup)] = () => UIRoomListWorkshopSelectPopup.OpenUI(FillMaps(), _ => { }),
    };

    /// <summary>
    /// The map and its author are filled in before the window is shown; the visit is announced
    /// afterwards, when the window is there to receive it. The visitor has the author's id, 10027,
    /// so one player entry serves both.
    /// </summary>
    static void OpenDetails()
    {
        FillMaps();
        PlayerInfoManager.Instance.FillPlayerBaseInfo(new CSDTPlayerBaseInfo { Id = "10027", UsrName = "Rimegold",
            Level = 21, HeadPic = 12005 });
        UIHallMapDetails.ShowUI(new WorkshopUIContext { ShowDetailsMapId = FirstMap });
        UIScreenLock.Reset();
        WorkshopMgr.Instance.UpdataFriendList.Invoke(
            [new VisitMapPlayer { PlayerID = "10027", VisitTime = Util.GetSvrUtcTime() - 90_000 }]);
    }

    /// <returns>The first one.</returns>
    public static WorkshopMapDetailData FillMaps()
    {
        var maps = WorkshopMgr.Instance;
        // The local entry of each id is fetched first and is the target of the conversion.
        for (var i = 0; i < _names.Length; i++)
            WorkshopUtility.ConvertWorkshopMapDetailInfo(Map(i), maps.GetLocalWorkshopMapDetailInfoById(FirstMap + i, false));
        // Makes 101, 103, 104 and 106 favourites, all but 103 of them shortcuts, and 101 a map the
        // player likes. So lists show marked and unmarked maps side by side.
        maps.InitByLogin(new CSRspLogin { FavouriteWSMaps = { FirstMap, FirstMap + 2, FirstMap + 3, FirstMap + 5 },
            ShortcutWSMaps = { FirstMap, FirstMap + 3, FirstMap + 5 },
            ScoredWSMaps = { new ScoredMap { MapID = FirstMap, IsLike = true } } });
        // Only the first map gets a description. Its empty line shows how a window treats
        // paragraphs; MapLoading folds it into a single break.
        var first = maps.GetLocalWorkshopMapDetailInfoById(FirstMap, false);
        first.LocalizationIntroContentStr =
            "Somebody has dug a well below the table, and moonlight runs into it. Every piece drinks.\n\nYour heroes fill their mana twice as fast, so skills decide the fights.";
        return first;
    }

    /// <summary>With the covers of the package, which in the game come from the catalogue.</summary>
    static WorkshopMapDetailInfo Map(int i) => new()
    {
        Id = FirstMap + i, Name = _names[i], Online = 1, Open = 1, Poular = i % 4, CurrentNum = 420 - i * 31,
        CollectionNum = 2960 - i * 170, Score = 48 - i * 3, GoodNum = 912, BadNum = 38, CoverUrl = CoverOf(i), LoadingUrl = CoverOf(i),
        IntroUrlList = [CoverOf(i), CoverOf(i + 1)],
        TagList = [new WorkshopMapTagInfo { Id = i, Name = _kinds[i % _kinds.Length], Type = WorkshopMapTagInfo.ModeType }], SubList =
        [
            new SubModeInfo { Id = 1, Name = "Full table", ShowFlag = true, CustomGameRule = "All mana that pieces gain is doubled." },
            new SubModeInfo { Id = 3, Name = "Champions", ShowFlag = true, TicketType = 1, TicketId = 1133, TicketNum = 1 },
        ],
        AuthorData = new AuthorInfo { PlayerId = "10027", NickName = "Rimegold" },
    };

    /// <summary>
    /// Returns a picture's name and sees to it that the file is there for NetPictures. The index
    /// wraps round: Map(7) also asks for cover 8, which becomes map_cover_0.png, copied from
    /// 101.png.
    /// </summary>
    static string CoverOf(int i)
    {
        var name = $"map_cover_{i % _names.Length}.png";
        var file = NetPictures.FileOf(name);
        // A file from an earlier run is kept, since File.Copy throws when the target exists. A
        // changed package picture therefore shows only after the old copy is deleted.
        if (File.Exists(file))
            return name;
        // File.Copy doesn't create missing folders.
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.Copy(Path.Combine(Utility.StreamingAssetsPath, "Config", "maps", $"{FirstMap + i % _names.Length}.png"), file);
        return name;
    }
}
