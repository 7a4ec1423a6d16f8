namespace Mirevo.Client.Config;

/// <summary>An item, for the pieces that it suits.</summary>
public struct EquipmentProperData
{
    public ulong EquipmentID;
}
