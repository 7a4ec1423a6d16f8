/*
 * BattleManager goes from Ready to Fight to Over and back to Ready; None holds before the first
 * round.
 */
namespace Mirevo.Client.Debug;

public enum BattleRoundState { None = 0, Ready = 1, Fight = 2, Over = 3 }
