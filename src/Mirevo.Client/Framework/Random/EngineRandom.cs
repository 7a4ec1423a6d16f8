namespace Mirevo.Client.Framework;

/// <summary>The engine's shared generator, seeded from the clock.</summary>
public class EngineRandom : IRandom
{
    public static EngineRandom Default { get; } = new();

    public long NextRandom() => Rand.Shared.Next();
}
