namespace Mirevo.Client.Battle;

/// <summary>Column and row of a cell, or a place of a bench and 0.</summary>
public readonly record struct Point(int X, int Y);
