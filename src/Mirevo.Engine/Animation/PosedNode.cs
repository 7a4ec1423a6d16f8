namespace Mirevo.Engine;

/// <summary>A node that clips move, and how it rests. Only what some clip moves is ever written: the rest belongs to the game.</summary>
sealed class PosedNode(Node node)
{
    readonly Vector3 _position = node.LocalPosition, _scale = node.LocalScale;
    readonly Quaternion _rotation = node.LocalRotation;
    readonly Vector2 _anchored = node is RectNode rect ? rect.AnchoredPosition : default;
    bool _moves, _turns, _grows;

    public Node Node => node;

    public void Mark(Channel channel)
    {
        _moves |= channel <= Channel.PositionZ;
        _turns |= channel is >= Channel.AngleX and <= Channel.AngleZ;
        _grows |= channel == Channel.Size;
    }

    public void Apply(in NodePose pose)
    {
        if (_moves)
            node.LocalPosition = RestingPlace() + pose.Move;
        if (_turns)
            node.LocalRotation = _rotation * Node.FromAngles(pose.Turn);
        if (_grows)
            node.LocalScale = _scale * pose.Size;
    }

    /// <summary>A rectangle goes along with its anchors when the window gets another size.</summary>
    Vector3 RestingPlace() =>
        node is RectNode rect
            ? _position with { X = rect.LocalPosition.X, Y = rect.LocalPosition.Y } + new Vector3(_anchored - rect.AnchoredPosition, 0)
            : _position;
}
