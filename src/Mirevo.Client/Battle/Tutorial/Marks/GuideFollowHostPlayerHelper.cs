namespace Mirevo.Client.Battle;

/// <summary>Marks the own row in the list of players.</summary>
public class GuideFollowHostPlayerHelper : GuideMark
{
    Node? _followTarget;

    protected override Vector3? Place => _followTarget is { IsDestroyed: false } ? _followTarget.Position : null;

    protected override void HookEnable() =>
        _followTarget = UIBattlePlayerPanel.Instance?.BattlePlayerSimpleList.Find(static row => row.Player is { } player
            && player == BattleLogicHelper.HostPlayer)?.Node;
}
