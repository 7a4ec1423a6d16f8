namespace Mirevo.LocalServer.Battles;

/// <summary>A player's place in a running match, reached through a battle link.</summary>
sealed record BattleSeat(BattleRoom Room, int Index, Account Account);
