namespace Mirevo.Client.UI;

/// <summary>Distances from the parent's edges: left and right, top and bottom.</summary>
[Authored]
public class DefTweenStretchParams
{
    public bool fromSelfValue = true;
    public Vector2 horFrom, verFrom;
    public bool toSelfValue;
    public Vector2 horTo, verTo;
}
