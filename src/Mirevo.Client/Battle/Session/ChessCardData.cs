namespace Mirevo.Client.Battle;

/// <summary>A card as it is shown.</summary>
public class ChessCardData(ChessCardRes? res)
{
    public ChessCardRes? Res => res;

    /// <summary>Row ids of what the piece carries in a battle.</summary>
    [Pending]
    public List<uint> EquipmentList { get; } = [];

    /// <summary>The same outside of battles, in the old numbers; 0 is an empty place.</summary>
    [Pending]
    public List<uint> EquipIdList { get; } = [];
}
