namespace Mirevo.Client.Battle;

/// <summary>Flies to the button of the warehouse.</summary>
[ResourceConfig("Effect/Templates/UI:ui_equipTrail")]
public class FXEquipMoveInWavehouse : FXMoveTrail;
