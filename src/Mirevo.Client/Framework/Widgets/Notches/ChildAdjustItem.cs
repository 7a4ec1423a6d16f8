namespace Mirevo.Client.Framework;

/// <summary>A child that stays where it is on the screen while its parent gives way to the notch.</summary>
[Authored]
public class ChildAdjustItem
{
    [Optional] public RectNode? trans;

    /// <summary>Its place without a notch.</summary>
    public Vector2 OrgPos;
}
