/*
 * Collects the sampled values of one pose, nodes and fields by slot, and blends a second pose into
 * it. Clear must come before each sampling, since values are added onto what it leaves.
 */
namespace Mirevo.Engine;

/// <summary>One pose of a whole tree. Fields that no track sets are not a number.</summary>
sealed class PoseBuffer
{
    public NodePose[] Nodes = [];
    public float[] Fields = [];

    public void Clear(int nodes, int fields)
    {
        // Arrays only grow, so playing on allocates nothing.
        if (Nodes.Length < nodes)
            Nodes = new NodePose[nodes];
        if (Fields.Length < fields)
            Fields = new float[fields];
        Array.Fill(Nodes, NodePose.Rest);
        Array.Fill(Fields, float.NaN);
    }

    public void Mix(PoseBuffer other, float share)
    {
        for (var i = 0; i < Nodes.Length; i++)
            Nodes[i] = NodePose.Mix(Nodes[i], other.Nodes[i], share);
        // A field set by one pose alone keeps that value in full, whatever the share.
        for (var i = 0; i < Fields.Length; i++)
            if (float.IsNaN(Fields[i]))
                Fields[i] = other.Fields[i];
            else if (!float.IsNaN(other.Fields[i]))
                Fields[i] = float.Lerp(Fields[i], other.Fields[i], share);
    }
}
