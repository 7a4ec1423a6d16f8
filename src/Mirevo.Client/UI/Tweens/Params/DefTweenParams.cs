namespace Mirevo.Client.UI;

/// <summary>Start and end value. Values taken from the item itself are read when the tween is played.</summary>
[Authored]
public abstract class DefTweenParams<TValue> where TValue : struct
{
    public bool fromSelfValue = true;
    public TValue from;
    public bool toSelfValue;
    public TValue to;
}

public class DefTweenVector3Params : DefTweenParams<Vector3>;

public class DefTweenVector2Params : DefTweenParams<Vector2>;

public class DefTweenFloatParams : DefTweenParams<float>;

public class DefTweenColorParams : DefTweenParams<Color>
{
    public DefTweenColorParams() => from = to = Color.White;
}
