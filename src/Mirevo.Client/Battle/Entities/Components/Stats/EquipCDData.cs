namespace Mirevo.Client.Battle;

/// <summary>Seconds until the skill of the item in this slot is ready.</summary>
public struct EquipCDData : IEntityBuffer
{
    public float currentCD;
    public byte version;
}
