namespace Mirevo.Client.Battle;

/// <summary>Goes from node to node and begins again.</summary>
public class FXMoveByPath : Component
{
    public List<Node> MovePaths = [];

    /// <summary>Cells per second.</summary>
    public float MoveSpeed = 1;

    int _curIndex;

    protected override void HookUpdate()
    {
        if (MovePaths.Count == 0)
            return;
        var (target, step) = (MovePaths[_curIndex % MovePaths.Count].Position, Time.Delta * MoveSpeed);
        var way = target - Node.Position;
        var isThere = way.Length() <= step;
        Node.Position = isThere ? target : Node.Position + Vector3.Normalize(way) * step;
        if (isThere)
            _curIndex = (_curIndex + 1) % MovePaths.Count;
    }
}
