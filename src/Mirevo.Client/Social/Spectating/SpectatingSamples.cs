/*
 * Opens the spectating windows with made-up data, by name. Samples that need matches or boxes put
 * them into SpectatorMgr first and then show the window, which reads them from there. Fill passes
 * its matches through SpectatorList.UpdateDatas, so they follow the same rules as a page from the
 * server.
 */
namespace Mirevo.Client.Social;

sealed class SpectatingSamples : WindowSamples
{
    public override Dictionary<string, Action> All => new()
    {
        [nameof(UICommonChoosePanel)] = () =>
        {
            UICommonChoosePanel.CreateInstance(Canvas());
            UICommonChoosePanel.Instance.OpenUI(new object[] { new List<int> { -1, 4, 1 }, new List<int> { -1, 5, 4, 3, 2 } }, null);
        },
        [nameof(UIHallSpectator)] = () =>
        {
            // UIHallSpectatorWonderful builds its key in the same way, so these matches belong to
            // the filter with -1 for both mode and dan.
            Fill(SpectatorMgr.Instance.ListFor(SpectatorMgr.GenerateModeDanKey(-1, -1)), 12);
            UIHallSpectator.ShowUI();
        },
        [nameof(UIHallSpectator) + "-cups"] = () =>
        {
            // Has to come before the changes below, because it replaces the list's entries. Of the
            // 7 matches, one goes to the large card and 6 to the rows.
            Fill(SpectatorMgr.Instance.TournamentList, 7);
            CfgDataMgr.InitTournamentData();
            // Refers to the announcement with id 1 that is added below, so the large card takes
            // its title from there.
            SpectatorMgr.Instance.TournamentList.Datas[0].BaseData.ThirdPvpID = 1;
            // The tournament's id is the round's without its last two digits: 503 / 100 = 5.
            foreach (var (index, round) in ((int, ulong)[])[(1, 503), (2, 101), (3, 402)])
                SpectatorMgr.Instance.TournamentList.Datas[index].BaseData.Tournament =
                    new() { TournamentID = round / 100, TNClassRound = round };
            // Match 1 begins 1800 + 1800 = 3600 seconds from now and match 3 after 7200. Their end
            // is never reached, so the side panel keeps them.
            var start = Util.GetSvrUtcTime() + 1800;
            for (ulong id = 1; id <= 3; id++)
                SpectatorMgr.Instance.thirdPvpInfos[id] = new() { ID = id, Title = "Cast_Cup_Star", Content = $"Cast_Cup_Round_{id}",
                    PvpStartTime = start + 1800 * (long)id, PvpEndTime = long.MaxValue };
            UIHallSpectator.ShowUI(AttachTab.UIHallSpectatorTournament);
        },
        [nameof(UIPopupSpectator)] = () => UIPopupSpectator.ShowPopup(),
        [nameof(UIPopupSpectatorReward)] = () =>
        {
            // All six tasks have 640 seconds of progress, and the first is already got. Which of
            // the others are active depends on the times in the box table; a task without a row
            // there gives no box.
            SpectatorMgr.Instance.OnBoxStateInit(
                [.. Enumerable.Range(1, 6).Select(id => new CSDTTaskItem { Id = (uint)id, Progress = 640, GetAward = id == 1 })]);
            UIPopupSpectatorReward.OpenUI();
        },
    };

    /// <summary>
    /// Meant for small counts: watchers fall by 3 from 40, so the 14th match has 1 and a 15th would
    /// go below zero. Starts lie 130 seconds apart, which makes the 12th match 1560 seconds old,
    /// still under the limit of 2100.
    /// </summary>
    static void Fill(SpectatorList list, int count)
    {
        var page = new CSRspGetRecommendPvp();
        for (var i = 0; i < count; i++)
            page.Recommends.Add(new CSDTRecommendPvpInfo
            {
                PvpId = (ulong)i + 1,
                ObserveCount = (uint)(40 - i * 3),
                StartTime = Util.GetSvrUtcTime() - 130 * (i + 1),
                Mode = i % 3 == 2 ? PVPMODE.TeamBattle : (PVPMODE)(i % 3),
                PlayerInfo = new() { Id = $"{i + 1}", Name = People[i % People.Length], Cup = (uint)(17 - i), HeadPic = 12001 + (uint)i,
                    Scene = i % 2 == 0 ? 10501u : 10516, ChessPlayer = 10090 },
            });
        // Replaces the list, so opening a sample again doesn't add to the matches of the last
        // time.
        list.UpdateDatas(isNew: true, page);
    }
}
