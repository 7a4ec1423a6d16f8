namespace Mirevo.Client.Render;

/// <summary>Lifts its node on screens that are narrower or wider than others.</summary>
public class CamreaOffentY : Component
{
    /// <summary>Height for each 1 of correction.</summary>
    public float upCorrect = 1;

    /// <summary>Correction for each 1 by which the screen's width by height is too small or too large.</summary>
    public float upRadius = 1, downRadius = 1;

    /// <summary>Width by height of screens that need none.</summary>
    public float upScreen = 1.43f, downScreen = 4;

    /// <summary>Less is left out.</summary>
    public float minOffentY = .01f;

    Vector3 _place;

    protected override void HookWake() => _place = Node.LocalPosition;

    protected override void HookEnable()
    {
        var shape = (float)Screen.Width / Screen.Height;
        var (up, down) = (Math.Max(0, upScreen - shape) * upRadius, Math.Max(0, shape - downScreen) * downRadius);
        Node.LocalPosition = Math.Max(up, down) > minOffentY ? _place + Vector3.UnitY * (up * upCorrect) : _place;
    }
}
