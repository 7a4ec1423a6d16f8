/*
 * Holds one whole number without a version, unlike AttackMinMaxData.
 */
namespace Mirevo.Client.Battle;

public struct JunTuanAtkPlus : IEntityData
{
    public int value;
}
