namespace Mirevo.Client.Battle;

/// <summary>What one purchase of experience costs.</summary>
public class LearnCostGold : NumberBase
{
    protected override int RawValue => BattleLogicHelper.GameData.buy_exp_cost;
}
