namespace Mirevo.Client.Battle;

/// <summary>A piece that team mates share.</summary>
/// <param name="pointer">A <see cref="ChessPresentation"/>.</param>
/// <param name="slot">0 or 1.</param>
public readonly record struct SharedChessKey(nint pointer, int slot);
