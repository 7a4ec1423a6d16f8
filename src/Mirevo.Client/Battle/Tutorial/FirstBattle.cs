namespace Mirevo.Client.Battle;

static class FirstBattle
{
    extension(SelfPlayerInfo)
    {
        /// <summary>Whether the player has ever finished a battle.</summary>
        public static bool HasFinishOnBattle() =>
            GuideMgr.Instance.IsHallComplete
            || SelfPlayerInfo.PlayerInfo.seasonInfo.Values.Any(season => season.Modes.Values.Any(mode => mode.CompetitionCnt != 0))
            || SelfPlayerInfo.PlayerInfo.historyPvp is { Count: > 0 };
    }
}
