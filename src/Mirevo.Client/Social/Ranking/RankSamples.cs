/*
 * Opens the ranking window and its filter panel with made-up players, so that both can be looked
 * at without a real answer from the server.
 */
namespace Mirevo.Client.Social;

sealed class RankSamples : WindowSamples
{
    public override Dictionary<string, Action> All => new()
    {
        [nameof(UIRanking)] = static () =>
        {
            // Profiles go in first, as RankDataMgr leaves out rows without a user name. Id 1 gets
            // level 45 and MMR 3100; the sums are unsigned, so ids must stay below 9.
            for (uint id = 1; id < People.Length; id++)
                PlayerInfoManager.Instance.FillPlayerBaseInfo(new CSDTPlayerBaseInfo { Id = $"{id}", UsrName = People[id],
                    Level = 50 - 5 * id, HeadPic = 12000 + id, MMR = 3500 - 400 * id, Country = "SE" });
            UIRanking.ShowUI();
            // 114 is within the threshold of 200, so RankDataMgr takes it as the player's own
            // place instead of -1.
            var board = new CSRspGetNumRank { Type = RANKTYPE.Mmr, Rank = 114, RankThreshold = 200 };
            for (uint id = 1; id < People.Length; id++)
                board.Items.Add(new CSDTNumRankItem { Id = $"{id}", Number = 3500 - 400 * id });
            HallConnector.Instance.Network.Pretend(CSMsgID.RspGetNumRank, board);
        },
        [nameof(UIRankChoosePanel)] = static () => UIRankChoosePanel.OpenUI(PVPMODE.MirevoRank, ERankType.World,
            [PVPMODE.MirevoRank, PVPMODE.Mirevo, PVPMODE.NewPlayer, PVPMODE.TeamBattle, PVPMODE.TeamBattleRank],
            static mode => $"Mode_Type_{(int)mode}", static (_, _) => { }),
    };
}
