namespace Mirevo.Client.Battle;

/// <summary>Shows a piece that stands on a board or a bench.</summary>
public struct ChessPerformer : IEntityData;
