namespace Mirevo.Client.Battle;

/// <summary>What one purchase of experience costs.</summary>
public class LearnCostGold : NumberBase
{
    protected override int RawValue
    {
        get
        {
            DebugLogger.LogStep("LearnCostGold.RawValue Of GetGameData");
            return MatchRules.Game.buy_exp_cost;
        }
    }
}
