namespace Mirevo.ContentBuilder;

/// <summary>What one could whistle of a tune: the figures of all its singing voices.</summary>
sealed class Melody
{
    /// <summary>In seconds: voices that play the same begin a little apart.</summary>
    const double Together = .1;

    /// <summary>In bars, from the first note to the last: what is further apart is no figure.</summary>
    const int LongestFigure = 2;

    readonly Tune _tune;
    readonly List<(double Start, Figure Figure)> _figures = [];
    readonly HashSet<Figure> _heads = [];

    public Melody(Tune tune, SoundLibrary library)
    {
        _tune = tune;
        foreach (var voice in Score.NotesOf(tune, library).Where(note => note.Part.On == "scale" && note.Part.Layer <= tune.Mix)
            .GroupBy(note => note.Part.Name))
            Read(WithoutChords(voice));
        _figures.Sort((one, other) => one.Start.CompareTo(other.Start));
    }

    /// <summary>The first four notes that a voice sings in a section: by them one knows a tune again.</summary>
    public IReadOnlySet<Figure> Heads => _heads;

    /// <summary>The shortest time between a head and its return, also across the end of the loop, and where it returns.</summary>
    public (double Seconds, Figure Head, string Place) SoonestReturn()
        => _heads.Count == 0 ? (double.PositiveInfinity, default, "") : _heads.Select(ReturnOf).MinBy(found => found.Seconds);

    /// <summary>How much of this melody is heard in another one, too.</summary>
    public double ShareIn(Melody other)
    {
        var known = other._figures.Select(heard => heard.Figure).ToHashSet();
        return _figures.Count(heard => known.Contains(heard.Figure)) / (double)Math.Max(1, _figures.Count);
    }

    (double Seconds, Figure Head, string Place) ReturnOf(Figure head)
    {
        double[] times = [.. _figures.Where(heard => heard.Figure == head).Select(heard => heard.Start)];
        var (seconds, end) = times.Zip([.. times[1..], times[0] + _tune.Seconds], (from, to) => (to - from, to))
            .Where(pair => pair.Item1 > Together).Min();
        return (seconds, head, PlaceOf(end % _tune.Seconds));
    }

    void Read(TuneNote[] notes)
    {
        var scale = _tune.Scale;
        int[] steps = [.. notes.Select(note => StepOf(note.Pitch - _tune.Key, scale))];
        var section = -1;
        for (var i = 0; i + 4 <= notes.Length; i++)
        {
            var now = BarOf(notes[i].Start).Section;
            if (notes[i + 3].Start - notes[i].Start < LongestFigure * _tune.BarLength - Together)
            {
                var figure = Figure.Of(steps.AsSpan(i, 4));
                _figures.Add((notes[i].Start, figure));
                if (now != section)
                    _heads.Add(figure);
            }
            section = now;
        }
    }

    string PlaceOf(double time)
    {
        var (section, bar) = BarOf(time);
        return $"{_tune.Order[section]}, bar {bar + 1}";
    }

    /// <summary>Numbers of a section in the order and of a bar in it.</summary>
    (int Section, int Bar) BarOf(double time)
    {
        int section = 0, bar = (int)((time + Together) / _tune.BarLength);
        for (int bars; section < _tune.Order.Length - 1 && bar >= (bars = _tune.ChordsOf(_tune.Order[section]).Bars.Length); section++)
            bar -= bars;
        return (section, bar);
    }

    /// <summary>Of notes struck together one hears the highest.</summary>
    static TuneNote[] WithoutChords(IEnumerable<TuneNote> voice)
    {
        var heard = new List<TuneNote>();
        foreach (var note in voice.OrderBy(note => note.Start))
            if (heard.Count == 0 || note.Start > heard[^1].Start + Together)
                heard.Add(note);
            else if (note.Pitch > heard[^1].Pitch)
                heard[^1] = note;
        return [.. heard];
    }

    /// <summary>Notes beside the scale count as the step below them.</summary>
    static int StepOf(int halfSteps, int[] scale)
    {
        var octave = (int)Math.Floor(halfSteps / 12.0);
        return octave * 7 + Array.FindLastIndex(scale, step => step <= halfSteps - octave * 12);
    }
}
