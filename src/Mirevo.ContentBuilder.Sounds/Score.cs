namespace Mirevo.ContentBuilder;

/// <summary>Works out every note that one part of a tune plays.</summary>
sealed class Score
{
    readonly Tune _tune;
    readonly SoundLibrary _library;
    readonly TunePart _part;
    readonly double _loose;
    readonly List<TuneNote> _notes = [];

    Dice _dice;
    TuneNote? _held;
    int[] _voiced = [];
    double _volume;

    Score(Tune tune, SoundLibrary library, TunePart part)
    {
        (_tune, _library, _part) = (tune, library, part);
        _loose = part.Line.Value("loose", 4) / 1000;
        _dice = new Dice(tune.Name + part.Name, 7);
    }

    public static IEnumerable<TuneNote> NotesOf(Tune tune, SoundLibrary library) =>
        tune.Parts.SelectMany(part => new Score(tune, library, part).Write());

    List<TuneNote> Write()
    {
        var scale = _tune.Scale;
        var barNumber = 0;
        foreach (var name in _tune.Order)
        {
            var section = _tune.ChordsOf(name);
            var pattern = _tune.PatternOf(_part, name);
            var bars = TunePattern.BarsOf(pattern, _library);
            for (var bar = 0; bar < section.Bars.Length; bar++)
            {
                _volume = section.VolumeIn(bar);
                WriteBar(barNumber + bar, section.ChordsIn(bar, scale), bars[bar % bars.Length], pattern?.Line ?? _part.Line);
            }
            barNumber += section.Bars.Length;
            _held = null;
        }
        return _notes;
    }

    void WriteBar(int bar, Chord[] chords, string[] steps, SoundLine line)
    {
        var before = -1;
        for (var i = 0; i < steps.Length; i++)
        {
            var now = i * chords.Length / steps.Length;
            var step = steps[i];
            if (now != before && _part.On == "chord")
            {
                _voiced = chords[now].Voice(_tune.Key, _part.Centre, _voiced is [] ? null : _voiced);
                if (i > 0 && step == "-" && Array.FindLast(steps[..i], static other => other != "-") == "*")
                    step = "*"; // a held chord follows the harmony
            }
            before = now;

            var pieces = step.Split('~');
            for (var p = 0; p < pieces.Length; p++)
            {
                var place = (i + p / (double)pieces.Length) / steps.Length * _tune.Beats;
                WriteStep(pieces[p], place, bar * _tune.BarLength, _tune.BarLength / steps.Length / pieces.Length, chords[now], line);
            }
        }
    }

    /// <param name="place">Beats from the beginning of the bar.</param>
    void WriteStep(string step, double place, double barStart, double length, Chord chord, SoundLine line)
    {
        if (step == ".")
            _held = null;
        else if (step == "-")
            Hold(length);
        else
        {
            var force = step.EndsWith('!') ? 1.3 : step.EndsWith('?') ? .6 : 1;
            force *= _volume * (place == 0 ? 1.06 : place % 1 == 0 ? 1 : .92) * (1 + _dice.Next() * .07);
            foreach (var tone in step.TrimEnd('!', '?').Split('+'))
                foreach (var pitch in PitchesOf(tone, chord, line))
                    _notes.Add(_held = new TuneNote(_part,
                        Math.Max(0, barStart + Swung(place) * _tune.BeatLength + _dice.Next() * _loose), length, pitch, force));
        }
    }

    /// <summary>Notes struck together are held together; they begin within a few milliseconds.</summary>
    void Hold(double length)
    {
        if (_held is null)
            return;
        for (var i = _notes.Count - 1; i >= 0 && _notes[i].Start >= _held.Start - .1; i--)
            _notes[i] = _notes[i] with { Length = _notes[i].Length + length };
    }

    /// <summary>Swing lets the second half of each beat begin late.</summary>
    double Swung(double place)
    {
        double whole = Math.Floor(place), part = place - whole, swing = _tune.Swing;
        return whole + (part < .5 ? part * (1 + swing) : .5 * (1 + swing) + (part - .5) * (1 - swing));
    }

    int[] PitchesOf(string tone, Chord chord, SoundLine line)
    {
        if (_part.On == "hit")
            return tone == "x" ? [DrumPitch()] : throw line.Fault($"'{tone}' in a drum part");
        if (tone == "*")
            return _part.On == "chord" ? _voiced : throw line.Fault("'*' needs 'on chord'");

        var shift = tone.Count(mark => mark == '\'') * 12 - tone.Count(mark => mark == ',') * 12;
        var plain = tone.Trim('\'', ',');
        if (plain.StartsWith('#'))
            shift++;
        else if (plain.StartsWith('b'))
            shift--;
        if (!int.TryParse(plain.TrimStart('#', 'b'), out var number) || number < 1)
            throw line.Fault($"no note '{tone}'");
        return _part.On switch
        {
            "chord" => [_voiced[(number - 1) % _voiced.Length] + 12 * ((number - 1) / _voiced.Length) + shift],
            "root" => [BassPitch(number, chord, line) + shift],
            _ => [ScalePitch(number) + shift],
        };
    }

    int DrumPitch() => Pitch.Note(_library.Sounds.GetValueOrDefault(_part.Instrument)?.Head.Text("note", "A4") ?? "A4") ?? 69;

    /// <summary>Keys above G lie one octave lower, so that all tunes keep to the middle of an instrument.</summary>
    int ScalePitch(int number)
    {
        var key = _tune.Key % 12;
        return _part.Centre + key - (key > 7 ? 12 : 0) + _tune.Scale[(number - 1) % 7] + 12 * ((number - 1) / 7);
    }

    int BassPitch(int number, Chord chord, SoundLine line)
    {
        int root = (_tune.Key + chord.Bass) % 12, home = (_tune.Key + chord.Tones[0]) % 12, fifth = (home + 7 - root + 24) % 12;
        var up = number switch
        {
            1 => 0,
            5 => fifth == 0 ? 12 : fifth,
            8 => 12,
            _ => throw line.Fault($"'{number}' in a bass part: 1, 5 or 8"),
        };
        return _part.Centre + root + up - (root > 9 ? 12 : 0);
    }
}
