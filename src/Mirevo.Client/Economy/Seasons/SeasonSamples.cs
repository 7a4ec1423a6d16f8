namespace Mirevo.Client.Economy;

sealed class SeasonSamples : WindowSamples
{
    public override Dictionary<string, Action> All => new()
    {
        [nameof(UIHallSeason)] = () => { Play(Running); UIMenu<UIHallSeason>.ShowPopup(); },
        [nameof(UIHallSeasonCup)] = () => { Play(Running); UIHallSeasonCup.OpneUI(); },
        [nameof(UIHallSeasonEnd)] = () => { Change(); UIHallSeasonEnd.OpenUI(); },
        ["UIHallSeasonEnd-reels"] = () =>
        {
            Change();
            SeasonMgr.Instance.cloneRankSeason!.rankSeasonEval!.Awards.Clear();
            UIHallSeasonEnd.OpenUI();
            UIHallSeasonEnd.Instance.OnClickGetAward();
            UIHallSeasonEnd.Instance.CallLater(UIHallSeasonEnd.Instance.ShowNewSeason, .6f);
        },
        [nameof(UIHallSeasonStart)] = () => { Change(); UIHallSeasonStart.OpenUI(); },
    };

    static uint Running => (uint)Enumerable.Range(1, CfgDataMgr.Instance.GetSeasonCount)
        .First(static season => CfgDataMgr.Instance.GetSeasonEndDataTime((uint)season, false) > Util.GetSvrUtcTime());

    static void Play(uint season)
    {
        var player = SelfPlayerInfo.PlayerInfo;
        (player.MMR, player.TMMR, player.season) = (860, 1300, new() { CurRankSeason = season, SeasonTaskProgress = 12 });
        player.seasonInfo[season] = new() { Id = season, MaxMMR = 960, MaxTMMR = 1300 };
    }

    static void Change()
    {
        Play(1);
        SeasonMgr.Instance.cloneRankSeason = CloneRankSeason.CreatRankSeason(new CSRspRankSeasonEval
        {
            OldIndex = 1, NewIndex = 2, OldMaxMMR = 960, OldMMR = 860, NewInitMMR = 360, OldMaxTMMR = 1300,
            OldTMMR = 1300, NewInitTMMR = 780, Awards = { new Award { Id = 1000, Count = 400 } },
        });
    }
}
