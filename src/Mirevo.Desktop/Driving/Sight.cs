namespace Mirevo.Desktop;

/// <summary>Something that the player sees.</summary>
/// <param name="Text">Its own, or the first one below it: the label of a button.</param>
/// <param name="X">Left edge of the part that is on the screen, in pixels.</param>
/// <param name="Y">Lower edge, from the bottom.</param>
/// <param name="IsFree">Nothing lies over its middle, so a press reaches it.</param>
/// <param name="IsEnabled">False for a control that is switched off.</param>
public sealed record Sight(string Path, string Text, float X, float Y, float Width, float Height, bool IsFree, bool IsEnabled)
{
    public float MiddleX => X + Width / 2;
    public float MiddleY => Y + Height / 2;
}
