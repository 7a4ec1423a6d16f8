namespace Mirevo.Client.Economy;

/// <summary>How far a camera's picture is shifted on screens narrower or wider than the lobby was designed for.</summary>
[Authored]
public class CameraCorrect
{
    /// <summary>The camera, found by name.</summary>
    [Optional] public Node? camera;

    // "Left" values are for narrow screens, "right" values for wide ones.

    /// <summary>Shift per unit of aspect ratio, in screen widths.</summary>
    public float leftCorrect = 1, rightCorrect = 1;

    public float leftRadius = 1, rightRadius = 1;

    /// <summary>Aspect ratio at which the shift starts.</summary>
    public float leftScreenX = DefaultNarrow, rightScreenX = DefaultWide;

    /// <summary>Limits of the shift.</summary>
    public float minOffentLeftX = .01f, maxOffentLeftX = .5f;
    public float minOffentRightX = .01f, maxOffentRightX = .5f;

    public const float DefaultNarrow = 1.43f, DefaultWide = 2.05f;

    /// <param name="shape">Difference to the aspect ratio at which the shift starts.</param>
    public float SlideFor(float shape, bool right)
    {
        var (correct, least, most) = right
            ? (rightCorrect, minOffentRightX, maxOffentRightX)
            : (leftCorrect, minOffentLeftX, maxOffentLeftX);
        return Math.Max(Math.Clamp(correct, least, most) * shape, least);
    }
}
