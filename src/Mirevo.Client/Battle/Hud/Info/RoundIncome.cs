namespace Mirevo.Client.Battle;

/// <summary>Where the gold of a round comes from.</summary>
readonly record struct RoundIncome(int Base, int Interest, int Win, int Wins, int Losses)
{
    public int All => Base + Interest + Win + Wins + Losses;

    public static RoundIncome Of(PlayerPresentation player) =>
        new(BaseOf(player), player.current_intrest, player.round_win_gold, player.current_winning_gold, player.current_lost_gold);

    static int BaseOf(PlayerPresentation player) =>
        !FobblesHelper.FobblesModeEnable ? player.round_base_gold
        : FobblesHelper.EarningsSpecialRound.TryGetValue((uint)BattleLogicHelper.Context.currentRound, out var gold) ? (int)gold
        : FobblesHelper.EarningsNormalRound;
}
