namespace Mirevo.Engine;

/// <summary>A node that clips move, and how it rests. Only what some clip moves is ever written: the rest belongs to the game.</summary>
sealed class PosedNode(Node node)
{
    readonly Vector3 position = node.LocalPosition, scale = node.LocalScale;
    readonly Quaternion rotation = node.LocalRotation;
    readonly Vector2 anchored = node is RectNode rect ? rect.AnchoredPosition : default;
    bool moves, turns, grows;

    public Node Node => node;

    public void Mark(Channel channel)
    {
        moves |= channel <= Channel.PositionZ;
        turns |= channel is >= Channel.AngleX and <= Channel.AngleZ;
        grows |= channel == Channel.Size;
    }

    public void Apply(in NodePose pose)
    {
        if (moves)
            node.LocalPosition = RestingPlace() + pose.Move;
        if (turns)
            node.LocalRotation = rotation * Node.FromAngles(pose.Turn);
        if (grows)
            node.LocalScale = scale * pose.Size;
    }

    /// <summary>A rectangle goes along with its anchors when the window gets another size.</summary>
    Vector3 RestingPlace() =>
        node is RectNode rect
            ? position with { X = rect.LocalPosition.X, Y = rect.LocalPosition.Y } + new Vector3(anchored - rect.AnchoredPosition, 0)
            : position;
}
