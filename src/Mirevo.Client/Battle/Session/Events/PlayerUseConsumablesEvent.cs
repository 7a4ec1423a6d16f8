namespace Mirevo.Client.Battle;

/// <summary>A player has used up an item.</summary>
public struct PlayerUseConsumablesEvent
{
    /// <summary>The player's <see cref="PlayerPresentation"/>.</summary>
    public nint PlayerPointer;

    public int Id;
    public uint EquipId;
}
