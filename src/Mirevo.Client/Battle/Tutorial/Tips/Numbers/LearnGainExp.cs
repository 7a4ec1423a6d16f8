namespace Mirevo.Client.Battle;

/// <summary>What one purchase of experience brings: nothing where it isn't for sale.</summary>
public class LearnGainExp : NumberBase
{
    protected override int RawValue
    {
        get
        {
            DebugLogger.LogStep("LearnGainExp.RawValue Of GetGameData");
            return BattleLogicHelper.CreateInfo is { IsCloseReadBookButton: true } ? 0 : MatchRules.Game.buy_exp_get_exp;
        }
    }
}
