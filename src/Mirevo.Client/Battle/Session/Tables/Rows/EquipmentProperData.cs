namespace Mirevo.Client.Battle;

/// <summary>An item, for the pieces that it suits.</summary>
public struct EquipmentProperData
{
    public ulong EquipmentID;
}
