namespace Mirevo.BattleCore;

/// <summary>Who paused or resumed a match; the numbers are those that clients know.</summary>
public enum PausedBy
{
    Player = 0,
    Referee = 1,
    Automatic = 2,
}
