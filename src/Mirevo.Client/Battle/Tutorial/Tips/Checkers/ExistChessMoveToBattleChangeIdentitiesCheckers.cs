namespace Mirevo.Client.Battle;

/// <summary>There is a piece on the bench that could change the synergies.</summary>
public class ExistChessMoveToBattleChangeIdentitiesCheckers : IChecker
{
    [Authored] bool _isCheckAddNewEffect;

    public bool Check() => !_isCheckAddNewEffect && BattleLogicHelper.HostPlayer?.GetHandCardCount() > 0;
}
