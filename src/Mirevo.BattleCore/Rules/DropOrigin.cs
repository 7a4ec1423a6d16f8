namespace Mirevo.BattleCore;

/// <summary>How an item came to lie on the ground; the numbers are those that clients know.</summary>
public enum DropOrigin
{
    None = 0,
    Battle = 1,
    DeadPlayer = 2,
    Teammate = 3,
    Synergy = 4,
}
