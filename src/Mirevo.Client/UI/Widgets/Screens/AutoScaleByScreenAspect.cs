namespace Mirevo.Client.UI;

/// <summary>Scales an object with the screen's aspect ratio.</summary>
public class AutoScaleByScreenAspect : Component
{
    /// <summary>The aspect ratio the object was designed for.</summary>
    public Vector2 BaseAspect = new(16, 9);

    /// <summary>Limits of the aspect ratio.</summary>
    public Vector2 MaxAspect = new(16, 9), MinAspect = new(4, 3);

    public Vector3 BaseScale = Vector3.One;

    /// <summary>Change of the scale when the aspect ratio changes by 1.</summary>
    public float ScaleFactor;

    public void Refresh()
    {
        var aspect =
            Math.Clamp((float)Screen.Width / Screen.Height, Ratio(ref MinAspect), Math.Max(Ratio(ref MinAspect), Ratio(ref MaxAspect)));
        Node.LocalScale = BaseScale * (1 + ScaleFactor * (aspect - Ratio(ref BaseAspect)));
    }

    protected override void HookEnable() => Refresh();

    static float Ratio(ref Vector2 aspect)
    {
        aspect.Y = Math.Max(1, aspect.Y);
        return aspect.X / aspect.Y;
    }
}
