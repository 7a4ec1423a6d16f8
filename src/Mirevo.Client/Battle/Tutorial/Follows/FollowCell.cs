namespace Mirevo.Client.Battle;

/// <summary>A cell of the board that is being watched.</summary>
public class FollowCell : BaseFollow
{
    public int X, Y;

    protected override Node? FindTarget() => SceneTemplatesArea.Instance?.GetGrid(X, Y)?.Node;
}
