namespace Mirevo.Engine;

/// <param name="Text">Key of a text.</param>
public sealed record StoryCaption(float Time, float Length, string Text);
