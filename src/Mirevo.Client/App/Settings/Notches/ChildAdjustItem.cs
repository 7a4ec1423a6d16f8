namespace Mirevo.Client.App;

/// <summary>A child that keeps its position on the screen while its parent moves away from the notch.</summary>
[Authored]
public class ChildAdjustItem
{
    [Optional] public RectNode? trans;

    /// <summary>Position without a notch.</summary>
    public Vector2 OrgPos;
}
