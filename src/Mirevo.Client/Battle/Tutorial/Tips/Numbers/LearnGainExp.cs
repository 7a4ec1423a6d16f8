namespace Mirevo.Client.Battle;

/// <summary>What one purchase of experience brings.</summary>
public class LearnGainExp : NumberBase
{
    protected override int RawValue => BattleLogicHelper.GameData.buy_exp_get_exp;
}
