namespace Mirevo.Engine;

/// <summary>A node that clips move, and how it rests. Only what some clip moves is ever written: the rest belongs to the game.</summary>
sealed class PosedNode(Node node)
{
    readonly Vector3 position = node.LocalPosition, scale = node.LocalScale;
    readonly Quaternion rotation = node.LocalRotation;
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
        if (moves) node.LocalPosition = position + pose.Move;
        if (turns) node.LocalRotation = rotation * Node.FromAngles(pose.Turn);
        if (grows) node.LocalScale = scale * pose.Size;
    }
}
