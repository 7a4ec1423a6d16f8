namespace Mirevo.Engine;

/// <summary>
/// Reads the graph of a camera rig, a box or a mask: "clip" with its tracks, "state name clip", "go from to when flag fade seconds".
/// The first state is where it begins.
/// </summary>
public sealed class GraphReader
{
    /// <summary>In the place of a state: from any.</summary>
    const string Any = "*";

    readonly List<AnimatorState> _states = [];
    readonly List<AnimatorMove> _moves = [];
    readonly Dictionary<string, Clip> _clips = [];
    string _name = "";

    /// <exception cref="RecipeException">A line is wrong or names a state or clip that is missing.</exception>
    public static AnimatorGraph Read(IReadOnlyList<RecipeLine> lines)
    {
        var reader = new GraphReader();
        foreach (var line in lines.Where(static line => !line.IsIndented && line[0] == "clip"))
            reader.ReadClip(line, lines);
        foreach (var line in lines.Where(static line => !line.IsIndented))
            reader.ReadLine(line);
        foreach (var line in lines.Where(static line => !line.IsIndented && line[0] == "go"))
            reader.ReadMove(line);
        return new AnimatorGraph(reader._name, [.. reader._states], [.. reader._clips.Values], [.. reader._moves]);
    }

    void ReadClip(RecipeLine head, IReadOnlyList<RecipeLine> lines)
    {
        var clip = new ClipReader(head);
        foreach (var line in lines.SkipWhile(line => !ReferenceEquals(line, head)).Skip(1).TakeWhile(static line => line.IsIndented))
            clip.Read(line);
        _clips[clip.Name] = clip.Build();
    }

    void ReadLine(RecipeLine line)
    {
        switch (line[0])
        {
            case "graph": _name = line[1]; break;
            case "clip" or "go": break;
            case "state":
                if (!_clips.ContainsKey(line[2]))
                    throw line.Fault($"there is no clip '{line[2]}'");
                _states.Add(new AnimatorState(line[1], line[2]) { Speed = Named(line, "speed"), Time = Named(line, "time") });
                break;
            default: throw line.Fault($"unknown word '{line[0]}'");
        }
    }

    void ReadMove(RecipeLine line)
    {
        var fade = line.Find("fade") is var at and > 0 ? line.Number(at + 1) : .1f;
        var (wanted, unwanted) = (Named(line, "when"), Named(line, "unless"));
        _moves.Add(new AnimatorMove(line[1] == Any ? (NameHash?)null : State(line, 1), State(line, 2), wanted ?? unwanted,
            unwanted == null, fade));
    }

    NameHash State(RecipeLine line, int word)
        => _states.Find(state => state.Name == line[word])?.Hash ?? throw line.Fault($"there is no state '{line[word]}'");

    static NameHash? Named(RecipeLine line, string option) => line.Find(option) is var at and > 0 ? (NameHash?)line[at + 1] : null;
}
