namespace Mirevo.Client.Debug;

/// <summary>Values of the trial battle.</summary>
static class BattleParameter
{
    /// <summary>Cells of the board in each direction, and places on the bench.</summary>
    public const int ChessDissLenth = 8;

    /// <summary>Rows in front of the player.</summary>
    public const int ChessDissDivisionLimit = 4;

    /// <summary>How high a hop leads, and how many of them fit into a second.</summary>
    public const float HeroJumpHeight = 3.5f, HeroMoveSpeed = 1.5f;

    /// <summary>Seconds.</summary>
    public const float BattleReadyTimeLimit = 10, BattleFightTimeLimit = 50, BattleOverTimeLimit = 5;
}
