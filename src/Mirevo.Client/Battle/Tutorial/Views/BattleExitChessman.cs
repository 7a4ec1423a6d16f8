namespace Mirevo.Client.Battle;

/// <summary>The player has a piece on the board.</summary>
public class BattleExitChessman : EqualData
{
    public bool CheckValue;

    protected override bool IsInstant => false;

    public override bool GetSetValue() => CheckValue;

    public override bool GetCurValue() => BattleLogicHelper.HostPlayer?.GetBattleCardCount(false) > 0;
}
