/*
 * Keeps both attack bounds under one version, so they change as a pair.
 */
namespace Mirevo.Client.Battle;

public struct AttackMinMaxData : IEntityData
{
    public int atk_max;
    public int atk_min;
    public byte version;
}
