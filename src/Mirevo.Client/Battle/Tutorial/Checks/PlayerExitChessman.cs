namespace Mirevo.Client.Battle;

/// <summary>The player has a piece, or has none.</summary>
public class PlayerExitChessman : StateCheck
{
    public bool IsExitChessman;

    public override bool IsMet =>
        BattleLogicHelper.HostPlayer is { } host && host.GetBattleCardCount(false) + host.GetHandCardCount() > 0 == IsExitChessman;
}
