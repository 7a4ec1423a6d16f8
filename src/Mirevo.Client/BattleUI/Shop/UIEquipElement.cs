namespace Mirevo.Client.BattleUI;

/// <summary>Shows a piece of equipment.</summary>
[Pending]
public class UIEquipElement : UILink;
