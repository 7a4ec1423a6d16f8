namespace Mirevo.BattleCore;

/// <summary>Where a piece of a player is.</summary>
public enum Area { None, Bench, Board, Shop }
