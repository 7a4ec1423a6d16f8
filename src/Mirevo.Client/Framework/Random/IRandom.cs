namespace Mirevo.Client.Framework;

/// <summary>A source of random numbers. <see cref="Extension"/> makes ranges of them.</summary>
public interface IRandom
{
    /// <summary>Never negative.</summary>
    long NextRandom();
}
