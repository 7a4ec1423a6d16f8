namespace Mirevo.Client.Battle;

/// <summary>When help sets in, and how much.</summary>
public class BattleAuxiliaryConfig
{
    public CheckTriggerCondition[] TriggerConditions = [];
    [FixedNumber] public long AuxiliaryValue;

    public class CheckTriggerCondition
    {
        public enum ECheckType { Hp, Round }

        public ComparisonOperator Op = ComparisonOperator.LessEqual;
        public ECheckType CheckType;
        public int CheckValue;
    }
}
