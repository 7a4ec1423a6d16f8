namespace Mirevo.Engine;

/// <summary>Gives one voice its samples. Used on the audio thread.</summary>
interface ISampleReader
{
    /// <summary>Samples a second.</summary>
    int Rate { get; }

    /// <summary>Samples of one channel.</summary>
    int Count { get; }

    /// <summary>Left and right of each sample from a place on. All of them lie within the sound.</summary>
    void Read(int from, Span<Vector2> into);
}
