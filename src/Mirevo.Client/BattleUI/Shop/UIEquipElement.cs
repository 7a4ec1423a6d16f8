namespace Mirevo.Client.BattleUI;

/// <summary>The picture of a piece of equipment.</summary>
[Pending]
public class UIEquipElement : UILink;
