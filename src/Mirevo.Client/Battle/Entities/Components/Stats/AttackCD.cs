namespace Mirevo.Client.Battle;

/// <summary>Seconds between two strikes.</summary>
public struct AttackCD : IEntityData
{
    public float atc_cd;
    public byte version;
}
