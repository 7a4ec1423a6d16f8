namespace Mirevo.Desktop;

/// <summary>Something visible to the player.</summary>
/// <param name="Text">Its own text or the first below it, such as a button's label.</param>
/// <param name="X">Left edge of the visible part, in pixels.</param>
/// <param name="Y">Bottom edge, from the bottom of the window.</param>
/// <param name="IsFree">Nothing covers its centre, so it can be pressed.</param>
/// <param name="IsEnabled">False for a disabled control.</param>
public sealed record Sight(string Path, string Text, float X, float Y, float Width, float Height, bool IsFree, bool IsEnabled)
{
    public float MiddleX => X + Width / 2;
    public float MiddleY => Y + Height / 2;
}
