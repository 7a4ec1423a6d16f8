namespace Mirevo.Client.Battle;

/// <summary>The shop.</summary>
public class FollowStorePanel : BaseFollow
{
    protected override Node? FindTarget() => UIHeroSelectPanel.Instance?.Node;
}
