namespace Mirevo.Engine;

/// <summary>A finger, or the mouse while its left button is held. Listed from press to release.</summary>
/// <param name="Id">The mouse has 0, its mirrored twin 1, fingers have higher numbers.</param>
/// <param name="Position">Pixels from the bottom left.</param>
/// <param name="Delta">Way since the last frame.</param>
public readonly record struct Touch(int Id, Vector2 Position, TouchPhase Phase, Vector2 Delta = default)
{
    public const int Mouse = 0, Mirrored = 1, FirstFinger = 2;

    /// <summary>False in the frame of the release.</summary>
    public bool IsDown => Phase != TouchPhase.Ended;
}
