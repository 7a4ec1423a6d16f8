namespace Mirevo.Client.Battle;

public static class LoadingTips
{
    extension(CfgDataMgr tables)
    {
        /// <summary>A random picture and tip for a mode's loading screen, from those unlocked at the player's level.</summary>
        public LoadingRankData? GetRandomLoadingTextrueAndTips(PVPMODE type)
        {
            var candidates = tables.LoadingTipsOf(type);
            return candidates.Count == 0 ? null : candidates[Random.Shared.Next(candidates.Count)];
        }

        /// <summary>Those for all modes, then the mode's own.</summary>
        internal List<LoadingRankData> LoadingTipsOf(PVPMODE type)
        {
            var own = type switch
            {
                PVPMODE.NewPlayer => 4u,
                PVPMODE.Melee => 3u,
                PVPMODE.TeamBattle or PVPMODE.TeamBattleRank => 2u,
                _ => 1u,
            };
            var candidates = new List<LoadingRankData>(tables.GetOnPoolLoadingRankData(1));
            if (candidates.Count > 0)
                candidates = [.. candidates.Union(tables.GetOnPoolLoadingRankData(own))];
            candidates.RemoveAll(row => row.UnlockLevel > SelfPlayerInfo.PlayerInfo.Level);
            return candidates;
        }
    }
}
