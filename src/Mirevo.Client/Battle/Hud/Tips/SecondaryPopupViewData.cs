namespace Mirevo.Client.Battle;

/// <summary>A question beside a control, for players who are still new.</summary>
[Authored]
public class SecondaryPopupViewData
{
    /// <summary>Remembers that the player doesn't want to be asked again. Empty: always asks.</summary>
    public string Key = "";

    [Optional] public Node? Target;
    public Vector2 ShapeSize = new(100);
    public TipShape TargetShape;
    public Vector3 TargetOffsetPos;

    /// <summary>Key of the question.</summary>
    public string localContentKey = "";

    public Vector3 WindowOffsetPos;
    [NotAuthored] public Action? ConfirmCallback, CancelCallback;

    /// <summary>Form of the frame around the control.</summary>
    public enum TipShape { Box, Circular }
}
