namespace Mirevo.Client.UI;

/// <summary>Rotates items to local angles, in degrees.</summary>
public class DefTween_Rotate : DefTween<Node, Vector3>
{
    public DefTweenVector3Params rotateParams = new();
    public TurnKind mode = TurnKind.Full;
    public bool isRelative;

    /// <summary>The shortest way to a full turn is no turn at all, so loops need the full way.</summary>
    TurnKind Way => loop && mode == TurnKind.Shortest ? TurnKind.Full : mode;

    protected override Node PartOf(Node item) => item;

    protected override Vector3 Read(Node part) => part.LocalAngles;

    protected override void Write(Node part, Vector3 value) => part.LocalAngles = value;

    protected override Tween CreateTween(Node part) => CreateTween(part, rotateParams,
        (now, value) => isRelative ? now + value : value, (node, end, duration) => Tween.Turn(node, end, duration, Way));
}
