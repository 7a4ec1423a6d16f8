namespace Mirevo.Client.Battle;

/// <summary>Why a wish isn't granted. For <see cref="UIBattleHelper.ShowErrorPopTips"/>.</summary>
static class BattleError
{
    public const string NotNow = "Battle_Error_01", NoGold = "Battle_Error_02", BenchFull = "Battle_Error_04",
        HighestLevel = "Battle_Error_07", ItemsFull = "Battle_Error_09", OtherBoard = "Battle_Error_10", PiecesStay = "Battle_Error_11";

    /// <summary>Why nothing at all can be done on the board that is shown. Null if something can.</summary>
    public static string? Standstill => BattleLogicHelper.MayAct ? Pause : OtherBoard;

    /// <summary>Why nothing can be done on any board. Null if something can.</summary>
    public static string? Pause => MatchRules.Game is { swigCPtr: not 0, suspend: true } ? NotNow : null;
}
