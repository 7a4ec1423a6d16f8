namespace Mirevo.Engine;

/// <summary>A picture in a storyboard, and how it moves.</summary>
/// <param name="Place">Of its middle, in units from the middle of the picture.</param>
public sealed record StoryLayer(Texture Picture, Vector2 Place, Vector2 Size)
{
    public StoryTrack? Move { get; internal set; }
    public StoryTrack? Grow { get; internal set; }

    /// <summary>Degrees.</summary>
    public StoryTrack? Turn { get; internal set; }

    /// <summary>0 is clear.</summary>
    public StoryTrack? Fade { get; internal set; }
}
