namespace Mirevo.Client.Battle;

/// <summary>Shows a piece of equipment.</summary>
[Pending]
public class UIEquipElement : UILink;
