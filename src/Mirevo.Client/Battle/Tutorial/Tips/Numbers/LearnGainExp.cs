namespace Mirevo.Client.Battle;

/// <summary>What one purchase of experience brings.</summary>
public class LearnGainExp : NumberBase
{
    protected override int RawValue
    {
        get
        {
            DebugLogger.LogStep("LearnGainExp.RawValue Of GetGameData");
            return BattleLogicHelper.GameData.buy_exp_get_exp;
        }
    }
}
