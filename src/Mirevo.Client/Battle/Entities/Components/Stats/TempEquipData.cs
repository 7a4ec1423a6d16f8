namespace Mirevo.Client.Battle;

/// <summary>An item that the piece has only for this fight.</summary>
public struct TempEquipData : IEntityBuffer
{
    public int id;
}
