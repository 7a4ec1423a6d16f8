namespace Mirevo.Client.Framework;

/// <summary>A source of random numbers. See <see cref="Extension"/> for ranges.</summary>
public interface IRandom
{
    /// <summary>Never negative.</summary>
    long NextRandom();
}
