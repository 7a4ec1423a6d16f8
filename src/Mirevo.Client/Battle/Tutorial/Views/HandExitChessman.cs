namespace Mirevo.Client.Battle;

/// <summary>The player has a piece on the bench.</summary>
public class HandExitChessman : EqualData
{
    public bool CheckValue;

    protected override bool IsInstant => false;

    public override bool GetSetValue() => CheckValue;

    public override bool GetCurValue() => BattleLogicHelper.HostPlayer?.GetHandCardCount() > 0;
}
