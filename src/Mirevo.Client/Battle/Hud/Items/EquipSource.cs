namespace Mirevo.Client.Battle;

/// <summary>A piece of equipment to display. The default value is an empty slot.</summary>
/// <param name="Id">Row id.</param>
[Pending]
public readonly record struct EquipSource(uint Id);
