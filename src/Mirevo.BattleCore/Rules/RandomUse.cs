namespace Mirevo.BattleCore;

/// <summary>What a stream of random numbers is for. Each use has its own, so that a change in one rule does not shift the others.</summary>
enum RandomUse { Pool, Pairing, Fight, Drops, Bot, Mode, Fishing }
