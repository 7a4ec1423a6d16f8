/*
 * Ties an amount of help to conditions on health and round, which CheckTrigger tests against the
 * values passed in.
 */
namespace Mirevo.Client.Config;

/// <summary>When help sets in, and how much.</summary>
public class BattleAuxiliaryConfig
{
    /// <summary>
    /// With no conditions CheckTrigger returns true, so an empty list means help at any time.
    /// </summary>
    public CheckTriggerCondition[] TriggerConditions = [];
    [FixedNumber] public long AuxiliaryValue;

    /// <summary>All conditions hold.</summary>
    public bool CheckTrigger(int health, int round) => Array.TrueForAll(TriggerConditions, condition => condition.CheckType switch
    {
        CheckTriggerCondition.ECheckType.Hp => condition.Op.Holds(health, condition.CheckValue),
        CheckTriggerCondition.ECheckType.Round => condition.Op.Holds(round, condition.CheckValue),
        _ => true,
    });

    public class CheckTriggerCondition
    {
        public enum ECheckType { Hp, Round }

        /// <summary>
        /// With the defaults for Op and CheckType, a CheckValue of 30 holds at health 30 and below,
        /// not at 31.
        /// </summary>
        public ComparisonOperator Op = ComparisonOperator.LessEqual;
        public ECheckType CheckType;
        public int CheckValue;
    }
}
