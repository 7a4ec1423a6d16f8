namespace Mirevo.Client.BattleUI;

/// <summary>A piece of equipment as it is shown; the default is an empty place.</summary>
/// <param name="Id">Of its row.</param>
[Pending]
public readonly record struct EquipSource(uint Id);
