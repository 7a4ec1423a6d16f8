namespace Mirevo.Client.Config;

/// <summary>An item and the cards that it suits.</summary>
public class EquipRecommendElement
{
    public uint EquipId;
    public uint[] CardIds = [];
}
