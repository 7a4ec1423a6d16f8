namespace Mirevo.Engine;

/// <param name="Text">Key of a text.</param>
/// <param name="Middle">How far right of the middle of the film the text stands.</param>
public sealed record StoryCaption(float Time, float Length, string Text, float Middle);
