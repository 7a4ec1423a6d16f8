namespace Mirevo.Engine;

public sealed record StorySound(float Time, Sound Sound);
