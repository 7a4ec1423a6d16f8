namespace Mirevo.Client.Battle;

/// <summary>The player has put a piece on the board in this match.</summary>
public class OherToBattleRecord : EqualData
{
    public bool IsExit;

    public override bool GetSetValue() => IsExit;

    public override bool GetCurValue() => UIBattleMirevoPresenter.Instance is { IsExitOtherToBattleRecord: true };
}
