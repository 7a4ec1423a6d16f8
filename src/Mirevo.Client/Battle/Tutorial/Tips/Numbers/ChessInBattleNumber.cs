namespace Mirevo.Client.Battle;

/// <summary>Pieces on the own board, while it is shown.</summary>
public class ChessInBattleNumber : NumberBase
{
    protected override int RawValue => Host is { } host && host == BattleLogicHelper.LockPlayer ? host.GetBattleCardCount(false) : 0;
}
