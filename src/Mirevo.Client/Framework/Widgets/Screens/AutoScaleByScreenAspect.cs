namespace Mirevo.Client.Framework;

/// <summary>Scales an object with the screen's aspect ratio.</summary>
public class AutoScaleByScreenAspect : Component
{
    /// <summary>Width and height of the screen for which the object was made.</summary>
    public Vector2 BaseAspect = new(16, 9);

    /// <summary>Beyond these shapes nothing changes any more.</summary>
    public Vector2 MaxAspect = new(16, 9), MinAspect = new(4, 3);

    public Vector3 BaseScale = Vector3.One;

    /// <summary>How strongly it follows: added to its size for each 1 of the aspect.</summary>
    public float ScaleFactor;

    public void Refresh()
    {
        var aspect = Math.Clamp((float)Screen.Width / Screen.Height, Ratio(ref MinAspect), Math.Max(Ratio(ref MinAspect), Ratio(ref MaxAspect)));
        Node.LocalScale = BaseScale * (1 + ScaleFactor * (aspect - Ratio(ref BaseAspect)));
    }

    protected override void HookEnable() => Refresh();

    static float Ratio(ref Vector2 aspect)
    {
        aspect.Y = Math.Max(1, aspect.Y);
        return aspect.X / aspect.Y;
    }
}
