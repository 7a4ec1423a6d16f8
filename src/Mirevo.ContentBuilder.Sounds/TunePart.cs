namespace Mirevo.ContentBuilder;

/// <summary>A voice of a tune: an instrument with its place in the room.</summary>
sealed record TunePart(string Name, SoundLine Line)
{
    public string Instrument => Line.Plain.Length > 1 ? Line.Plain[1] : throw Line.Fault("a part needs an instrument");

    /// <summary>0 carries the tune; higher ones join in.</summary>
    public int Layer => (int)Line.Value("layer", 0);

    /// <summary>What the numbers in its patterns count: steps of the scale, tones of the chord, the bass, or hits of a drum.</summary>
    public string On => Line.Text("on", "scale");

    /// <summary>Note number of C in the part's octave; half octaves are allowed.</summary>
    public int Centre => (int)(Line.Value("oct", 4) * 12) + 12;
}
