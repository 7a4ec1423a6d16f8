/*
 * Copies the selected parts of BindNode's transform to this node, once on enabling and then in
 * each late update. Without a BindNode, the node stays where it is.
 */
namespace Mirevo.Client.UI;

/// <summary>Follows another node's position, rotation or scale, as selected.</summary>
public class UIBindNode : Component
{
    [Optional] public Node? BindNode;

    public bool IsActivePos, IsActiveRot, IsActiveScale;

    /// <summary>Offset in world space.</summary>
    public Vector3 OffsetPos;

    /// <summary>In degrees.</summary>
    public Vector3 OffsetRot;

    public float ScalingRatio = 1;

    protected override void HookEnable() => Follow();

    protected override void HookLateUpdate() => Follow();

    void Follow()
    {
        if (BindNode == null)
            return;
        if (IsActivePos)
            Node.Position = BindNode.Position + OffsetPos;
        if (IsActiveRot)
            Node.Angles = BindNode.Angles + OffsetRot;
        // Uses local scales, so the scaling of either node's parents is ignored.
        if (IsActiveScale)
            Node.LocalScale = BindNode.LocalScale * ScalingRatio;
    }
}
