namespace Mirevo.Client.Battle;

/// <summary>Phases of a round, as the tutorial and its tips count them.</summary>
public enum RoundPhase { Invalid, RoundStart, Prepare, BattleStart, Battle, GameOver }
