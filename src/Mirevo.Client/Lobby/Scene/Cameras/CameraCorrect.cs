namespace Mirevo.Client.Lobby;

/// <summary>How far a camera's picture slides on screens that are narrower or wider than the lobby was drawn for.</summary>
[Authored]
public class CameraCorrect
{
    /// <summary>Known by its name.</summary>
    [Optional] public Node? camera;

    // The left side serves narrow screens, the right side wide ones.

    /// <summary>Slide for each unit of shape, in widths of the screen.</summary>
    public float leftCorrect = 1, rightCorrect = 1;

    public float leftRadius = 1, rightRadius = 1;

    /// <summary>Width by height at which it begins.</summary>
    public float leftScreenX = DefaultNarrow, rightScreenX = DefaultWide;

    /// <summary>Limits of the slide.</summary>
    public float minOffentLeftX = .01f, maxOffentLeftX = .5f;
    public float minOffentRightX = .01f, maxOffentRightX = .5f;

    public const float DefaultNarrow = 1.43f, DefaultWide = 2.05f;

    /// <param name="shape">By how much the screen is too narrow or too wide.</param>
    public float SlideFor(float shape, bool right)
    {
        var (correct, least, most) = right
            ? (rightCorrect, minOffentRightX, maxOffentRightX)
            : (leftCorrect, minOffentLeftX, maxOffentLeftX);
        return Math.Max(Math.Clamp(correct, least, most) * shape, least);
    }
}
