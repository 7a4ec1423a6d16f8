namespace Mirevo.ContentBuilder;

/// <summary>
/// Four notes that follow each other in a melody, in steps of the scale: the first above the key note, the others above the first. So it
/// is the same figure in every key, octave and rhythm.
/// </summary>
readonly record struct Figure(int First, int Second, int Third, int Fourth)
{
    public static Figure Of(ReadOnlySpan<int> steps)
        => new((steps[0] % 7 + 7) % 7, steps[1] - steps[0], steps[2] - steps[0], steps[3] - steps[0]);

    /// <summary>As a score writes it.</summary>
    public override string ToString() => $"{First + 1} {First + 1 + Second} {First + 1 + Third} {First + 1 + Fourth}";
}
