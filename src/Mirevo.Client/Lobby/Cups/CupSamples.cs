namespace Mirevo.Client.Lobby;

sealed class CupSamples : WindowSamples
{
    const ulong Lantern = 5, Weekly = 1, Monthly = 4;

    public override Dictionary<string, Action> All => new Dictionary<string, Action>
    {
        [nameof(UIHallTournament)] = () =>
        {
            UIToolBar.OpenUI(ToolBarShowType.All, ToolBarShowType2.Friend, showSwitchBtn: true);
            Tell(Weekly, cup => (cup.Enroll, cup.JoinCount, cup.Round) = (true, 2, 102));
            UIHallTournament.ShowUI();
        },
        [nameof(UIHallTournamentDetailsPanel)] = () =>
        {
            Tell(Weekly, cup =>
            {
                (cup.Enroll, cup.JoinCount, cup.Round, cup.EnrollClass) = (true, 2, 102, 10);
                cup.RankInfo.Add(101, 3);
                cup.Points.Add(4101, 12);
                cup.PointAwardGet.Add(5);
            });
            UIHallTournamentDetailsPanel.ShowUI(Weekly);
        },
        [nameof(UIHallTournamentDetailsPanel) + "-new"] = () =>
        {
            Tell(Weekly, _ => { });
            UIHallTournamentDetailsPanel.ShowUI(Weekly);
        },
        [nameof(UIHallTournamentDetailsPanel) + "-lantern"] = () =>
        {
            Tell(Lantern, static cup =>
            {
                (cup.Enroll, cup.JoinCount, cup.Round, cup.EnrollClass) = (true, 1, 503, 50);
                cup.RankInfo.Add(501, 3);
                cup.RankInfo.Add(502, 1);
                cup.RankInfo.Add(503, 2);
            });
            UIHallTournamentDetailsPanel.ShowUI(Lantern);
        },
        [nameof(UICreateTournamentRoom)] = static () =>
        {
            SelfPlayerInfo.UserId = SelfPlayerInfo.PlayerInfo.UserId = "1";
            SelfPlayerInfo.PlayerInfo.UserName = People[0];
            var group = Enumerable.Range(1, People.Length).Select(static id => $"{id}").ToList();
            Tell(Lantern, cup =>
            {
                (cup.Enroll, cup.JoinCount, cup.Round, cup.EnrollClass) = (true, 1, 502, 50);
                var drawn = new CSDTBattleGroup { Players = { group.ToDictionary(static id => id, static _ => 502ul) } };
                cup.Classes.Add(new CSDTTournamentClass { ClassId = 50, Groups = { [1] = drawn } });
            });
            TeamManager.Instance.JoinTeam(new CSRspJoinTeam
            {
                TeamId = 1, JoinType = JOINTEAMTYPE.Tournament, Ids = { group.SkipLast(1) }, ReadyIds = { "2", "3", "5", "6" },
                RoomInfo = new() { TournamentID = Lantern, GameStartTime = (ulong)Util.GetSvrUtcTime() + 290 },
            });
            UICreateTournamentRoom.ShowUI(null);
        },
        [nameof(UIAgainstPopup)] = () =>
        {
            Tell(Lantern, cup =>
            {
                var own = new CSDTTournamentClass { ClassId = 50 };
                cup.Classes.Add(own);
                for (var group = 0u; group < 6; group++)
                    own.Groups.Add(group + 1,
                        new CSDTBattleGroup { Players = { Enumerable.Range(0, 8)
                            .ToDictionary(
                                seat =>
                                    $"{(group * 8 + (uint)seat) % (uint)People.Length + 1}{(group * 8 + seat < People.Length ? "" : $"-{group}")}", _ => group < 4 ? 501ul : 502) } });
            });
            UIAgainstPopup.Open(Cup(Lantern).GetClassPackInfoById(50)!);
        },
        [nameof(UITournamentRankPanel)] = () =>
        {
            Tell(Lantern, _ => { });
            UITournamentRankPanel.Open(
                Enumerable.Range(1, People.Length)
                    .Select(
                        static id => new RankData(RANKTYPE.Tournament, PVPMODE.MirevoRank, $"{id}", (uint)(People.Length - id) * 7 << 16)),
                            rising: 4);
        },
        [nameof(UITournamentRankAward)] = () =>
        {
            Tell(Lantern, _ => { });
            UITournamentRankAward.OpenUI(TOURNAMENT_TOURNAMENT_TYPE.Quarter);
        },
        [nameof(UITournamentRankAwardPopup)] = () =>
        {
            Tell(Lantern, _ => { });
            UITournamentRankAwardPopup.OpenUI(TournamentUtility.GetTournamentRankAwardsByType(Cup(Lantern),
                TOURNAMENTAWARDTYPE.TournamentawardRankRange)!.RangeAwards, Localization.GetText("Tournament_Championship_Reward_Content_1"));
        },
        [nameof(UIScoreAwardRulePopup)] = () =>
        {
            Tell(Weekly, _ => { });
            UIScoreAwardRulePopup.Open(Cup(Weekly));
        },
        [nameof(UIEnrollPlayersPopup)] = () =>
        {
            Tell(Lantern, _ => { });
            UIEnrollPlayersPopup.OpenUI(Enumerable.Range(1, People.Length).Select(static id => $"{id}"));
        },
        [nameof(UITournamentTipsPopup)] = () =>
        {
            Tell(Lantern, _ => { });
            UITournamentTipsPopup.OpenUI(Cup(Lantern));
        },
        [nameof(UITournamentAdsPopup)] = static () => Advertise(Lantern),
        [nameof(UITournamentAdsPopup) + "-week"] = static () => Advertise(Weekly),
        [nameof(UITournamentAdsPopup) + "-month"] = static () => Advertise(Monthly),
    };

    static TournamentPackInfo Cup(ulong id) => TournamentMgr.Instance.GetTournamentPackInfoById(id)!;

    static void Advertise(ulong id)
    {
        Tell(id, static _ => { });
        UITournamentAdsPopup.OpenUI(Cup(id));
    }

    /// <param name="change">How far the player is in the cup.</param>
    static void Tell(ulong id, Action<CSDTTournament> change)
    {
        const string TimeFormat = "yyyy-MM-dd HH:mm:ss";
        var (begin, end) =
            (Util.GetTimeFormat(Util.GetSvrUtcTime() - 9000, TimeFormat), Util.GetTimeFormat(Util.GetSvrUtcTime() + 30_000, TimeFormat));
        CfgDataMgr.InitTournamentData();
        foreach (var cup in CfgDataMgr.TournamentDataDict.Values)
            (cup.TournamentStartTime, cup.EnrollStartTime, cup.EnrollEndTime, cup.TournamentEndTime) = (begin, begin, end, end);
        foreach (var round in CfgDataMgr.TournamentRoundDataDict.Values)
            (round.RoundStartTime, round.RoundEndTime, round.ActivationTimeRanges[0].StartTime, round.ActivationTimeRanges[0].EndTime) =
                (begin, end, begin, end);
        CfgDataMgr.CfgCountryCode = "US";
        for (uint person = 1; person <= People.Length; person++)
            PlayerInfoManager.Instance.FillPlayerBaseInfo(new CSDTPlayerBaseInfo { Id = $"{person}", UsrName = People[person - 1],
                Level = person * 4, HeadPic = 12000 + person, Country = "US" });
        var news = new CSNtfCurrentTournament { Points = { [TournamentMgr.TournamentPointId] = 46 } };
        foreach (var cup in CfgDataMgr.TournamentDataDict.Keys)
            news.Tournaments.Add(cup, new CSDTTournament { Id = cup });
        change(news.Tournaments[id]);
        _ = TournamentMgr.Instance; // listens from its first use on
        HallConnector.Instance.Network.Pretend(CSMsgID.NtfCurrentTournaments, news);
    }
}
