namespace Mirevo.Client.Battle;

/// <summary>Flies to the shop.</summary>
[ResourceConfig("Effect/Templates/UI:ui_sellTrail")]
public class FXRemoveBattleToStore : FXMoveTrail;
