namespace Mirevo.Client.Battle;

/// <summary>Keeps a control in front of a node of the scene.</summary>
public class UIAttachNode : Component
{
    public Node? attachNode;

    /// <summary>In the world.</summary>
    public Vector3 offset;

    public RectNode? rtNode { get; private set; }

    protected override void HookWake() => rtNode = Node as RectNode;
}
