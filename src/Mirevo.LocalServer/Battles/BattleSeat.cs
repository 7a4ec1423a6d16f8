namespace Mirevo.LocalServer.Battles;

/// <summary>A place in a running match, reached through a battle link.</summary>
sealed record BattleSeat(BattleRoom Room, int Index, Account Account)
{
    /// <summary>Who watches may only look on and talk.</summary>
    public bool Plays => Index < Room.Players.Count;
}
