/*
 * Reads a tune file into sections, parts and patterns, and answers questions about them from what
 * was read. The constructor does all the reading: lines with " : " go to ReadPattern, others to
 * ReadLine, which reads a parent file in place when the tune derives from one. Later entries
 * replace earlier ones with the same key, so a tune overrides its parent. Phrases land in the
 * shared library and are looked up only when a pattern is written out, so all tunes must be read
 * before that.
 */
namespace Mirevo.ContentBuilder;

/// <summary>Music as it is written: sections of chords, voices, and patterns that the voices play in them.</summary>
sealed class Tune
{
    static readonly Dictionary<string, int[]> _scales = new()
    {
        ["major"] = [0, 2, 4, 5, 7, 9, 11],
        ["minor"] = [0, 2, 3, 5, 7, 8, 10],
        ["dorian"] = [0, 2, 3, 5, 7, 9, 10],
        ["mixolydian"] = [0, 2, 4, 5, 7, 9, 10],
    };

    readonly SourceTree _sources;
    readonly Dictionary<string, TuneSection> _sections = [];
    readonly Dictionary<string, TunePart> _parts = [];
    readonly Dictionary<(string Part, string Section), TunePattern> _patterns = [];
    readonly List<SoundLine> _heads = []; // own line last, before it those of the tunes it derives from
    /// <summary>
    /// Digests of each file read, parents included.
    /// </summary>
    readonly List<string> _text = [];
    readonly SoundLibrary _library;

    /// <summary>Phrases go to the library, because all tunes share them.</summary>
    public Tune(SourceFile file, SourceTree sources, SoundLibrary library)
    {
        (_sources, _library) = (sources, library);
        Read(file, depth: 0);
    }

    /// <summary>
    /// Builds the whole array at once, so that every phrase is in the library when it returns.
    /// </summary>
    public static Tune[] AllIn(SourceTree sources, SoundLibrary library)
        => [.. sources.Under(SoundLibrary.Folder, ".tune").Select(file => new Tune(file, sources, library))];

    /// <summary>None: the file only holds phrases.</summary>
    public bool IsPlayed => _heads.Count > 0;

    /// <summary>
    /// Needs a "tune" line; ask IsPlayed first, as a file of phrases has no head.
    /// </summary>
    public string Name => _heads[^1].Name;

    /// <summary>All that decides how it comes out, apart from its instruments.</summary>
    public IEnumerable<string> SourceText => _text.Concat(_patterns.Values.Select(pattern => pattern.WrittenOut(_library)));

    public IEnumerable<TunePart> Parts => _parts.Values;
    public string[] Order => Head("order").All("order") is { Length: > 0 } order ? order : throw _heads[^1].Fault("no order");
    public double Loud => Setting("loud", -20);
    public double Swing => Setting("swing", 0);
    public double BarLength => Beats * BeatLength;
    /// <summary>
    /// In seconds: 90 bpm gives .667 s, and a bar of 4 beats 2.67 s.
    /// </summary>
    public double BeatLength => 60 / Setting("bpm", 90);
    public int Beats => (int)Setting("beats", 4);

    /// <summary>The highest layer that is heard.</summary>
    public int Mix => (int)Setting("mix", 9);

    public double RoomTime => Setting("room", 1.6);
    /// <summary>
    /// Written in beats: .75 at 90 bpm is .5 s.
    /// </summary>
    public double EchoTime => Setting("echo", .75) * BeatLength;
    /// <summary>
    /// One pass through the order; a section that stands there twice counts twice.
    /// </summary>
    public double Seconds => Order.Sum(section => ChordsOf(section).Bars.Length) * BarLength;

    public int[] Scale => _scales.GetValueOrDefault(Head("scale").Text("scale", "major")) ?? throw Head("scale").Fault("unknown scale");

    /// <summary>Half steps of the key note above C.</summary>
    public int Key =>
        (Pitch.Note(Head("key").Text("key", "C") + "0") ?? throw Head("key").Fault("unknown key")) - 12 + (int)Setting("shift", 0);

    /// <summary>
    /// An order of "A A2 B" needs only sections A and B, since a missing name falls back to its
    /// first character.
    /// </summary>
    public TuneSection ChordsOf(string section)
        => _sections.GetValueOrDefault(section) ?? _sections.GetValueOrDefault(section[..1])
            ?? throw _heads[^1].Fault($"no section '{section}'");

    /// <summary>Section "A2" without a pattern of its own uses that of "A".</summary>
    public TunePattern? PatternOf(TunePart part, string section)
        => _patterns.GetValueOrDefault((part.Name, section)) ?? _patterns.GetValueOrDefault((part.Name, section[..1]))
            ?? _patterns.GetValueOrDefault((part.Name, "all"));

    public SourceException Fault(string message) => _heads[^1].Fault(message);

    /// <summary>
    /// Searches from the tune's own head back through its ancestors: with "bpm 100 swing .1" in the
    /// parent and "bpm 120" here, bpm is 120 and swing .1. If no head has the name, the own one is
    /// returned, so defaults apply and faults point to this tune.
    /// </summary>
    SoundLine Head(string name) => _heads.FindLast(head => head.Has(name)) ?? _heads[^1];

    double Setting(string name, double other) => Head(name).Value(name, other);

    void Read(SourceFile file, int depth)
    {
        _text.Add(file.Digest);
        foreach (var source in file.Lines())
        {
            // The blanks belong to the sign. Text is trimmed, so at least one word stands before
            // it.
            var colon = source.Text.IndexOf(" : ", StringComparison.Ordinal);
            if (colon < 0)
                ReadLine(new SoundLine(source), file, depth);
            else
                ReadPattern(new SoundLine(source, source.Text[..colon]), source.Text[(colon + 3)..]);
        }
    }

    void ReadPattern(SoundLine line, string pattern)
    {
        // The same phrase may come again with the same text, because a parent file is read for
        // itself and again for each tune derived from it. A part must be declared before its
        // patterns.
        if (line.Word == "phrase")
            _library.Phrases[line.Name] = _library.Phrases.GetValueOrDefault(line.Name, pattern) == pattern
                ? pattern : throw line.Fault($"another phrase is called '{line.Name}'");
        else if (!_parts.ContainsKey(line.Word))
            throw line.Fault($"no part '{line.Word}'");
        else
            foreach (var section in line.Plain)
                _patterns[(line.Word, section)] = new TunePattern(pattern, line);
    }

    void ReadLine(SoundLine line, SourceFile file, int depth)
    {
        switch (line.Word)
        {
            case "tune":
                if (line.Has("of"))
                {
                    // The parent lies in the same folder. The depth limit allows five ancestors
                    // and ends a circle with the same fault as a missing file.
                    var parent = depth > 4 ? null : _sources.Find($"{file.Folder}/{line.Text("of", "")}.tune");
                    // Must come before the own head is added, as Head searches from the end. The
                    // parent's entries also replace those written above this line, so "tune"
                    // belongs before the sections and parts that override them.
                    Read(parent ?? throw line.Fault($"cannot derive from '{line.Text("of", "")}'"), depth + 1);
                }
                _heads.Add(line);
                break;
            // Name comes first and throws when there is none, before the slice could fail.
            case "section": _sections[line.Name] = new TuneSection(line, line.Plain[1..]); break;
            case "part": _parts[line.Name] = new TunePart(line.Name, line); break;
            default: throw line.Fault($"unknown word '{line.Word}'");
        }
    }
}
