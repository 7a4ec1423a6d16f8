namespace Mirevo.Client.Battle;

/// <summary>Marks the figure of a piece, so that it can be pressed.</summary>
public class ChessmanRaycastCollider : EntityRaycastCollider;
