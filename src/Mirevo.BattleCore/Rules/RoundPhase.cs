namespace Mirevo.BattleCore;

/// <summary>The stages of a round; the numbers are those that clients know.</summary>
public enum RoundPhase
{
    WaitingForPlayers = 0,
    BuildFormation = 1,
    PrepareBattle = 2,
    Battle = 3,
    AfterBattle = 4,
    GameOver = 5,
}
