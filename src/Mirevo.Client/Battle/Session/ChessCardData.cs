namespace Mirevo.Client.Battle;

/// <summary>A card to display.</summary>
public class ChessCardData(ChessCardRes? res)
{
    public ChessCardRes? Res => res;

    /// <summary>The equipment the piece has in battle, as row ids.</summary>
    [Pending]
    public List<uint> EquipmentList { get; } = [];

    /// <summary>The equipment outside battles, as old ids. 0 is an empty slot.</summary>
    [Pending]
    public List<uint> EquipIdList { get; } = [];
}
