namespace Mirevo.Engine;

/// <summary>Reads the lines of a recipe and of the kits it uses. Of things with one name the last one counts; shapes only add up.</summary>
sealed class ModelReader(IFileSource files)
{
    const int DeepestKit = 8;
    const string Alone = "-";

    readonly ModelRecipe _model = new();
    readonly Dictionary<string, (string Other, RecipeLine Line)> _same = [];

    public ModelRecipe Read(string path, int star)
    {
        var place = new ModelPlace(null, Matrix4x4.Identity, [], null);
        ReadFile(path, place, 0, null);
        if (_model.Stars.TryGetValue(star, out var form))
        {
            _model.Size *= form.Size;
            if (form.Kit != Alone)
                ReadFile(KitNamed(form.Kit), place, 0, null);
        }
        foreach (var (name, (other, line)) in _same)
        {
            if (!_model.Clips.TryGetValue(other, out var clip))
                throw line.Fault($"clip {name} is the same as {other}, which is missing");
            _model.Clips.TryAdd(name, new Clip(name, clip.Length, clip.Loops, clip.Tracks, clip.Events));
        }
        return _model;
    }

    void ReadFile(string path, ModelPlace place, int depth, RecipeLine? user)
    {
        if (depth > DeepestKit)
            throw user!.Fault("kits use each other in a circle");
        List<RecipeLine> lines;
        try { lines = RecipeLine.ReadAll(files, path); }
        catch (FileNotFoundException missing) when (user != null) { throw user.Fault(missing.Message); }

        ClipReader? clip = null;
        foreach (var line in lines)
        {
            if (line.IsIndented)
                (clip ?? throw line.Fault("this belongs below a clip")).Read(line);
            else
            {
                Keep(clip, place);
                clip = line[0] == "clip" ? new ClipReader(line) : null;
                if (clip == null)
                    ReadLine(line, place, depth);
            }
        }
        Keep(clip, place);
    }

    void Keep(ClipReader? clip, ModelPlace place)
    {
        if (clip != null && place.Bone == null)
            _model.Clips[clip.Name] = clip.Build();
    }

    void ReadLine(RecipeLine line, ModelPlace place, int depth)
    {
        var isPut = place.Bone != null; // of a kit that is put somewhere only the shapes count
        switch (line[0])
        {
            case var word when ShapeReader.Knows(word): _model.Parts.Add(new ModelPart(line, place)); break;
            case "model" or "scene":
                if (depth == 0)
                    _model.Name = line[1];
                break;
            case "use": ReadFile(KitNamed(line[1]), place with { Colors = ColorsOf(line), Outer = place }, depth + 1, line); break;
            case "put": Put(line, place, depth); break;
            case "figure":
                var figure = new ModelReader(files).Read($"models/{line[1]}.model", star: 1);
                _model.Figures.Add(new ModelFigure(figure, line.Vector(2), line.Number(5), line.Number(6)));
                break;
            case "tint":
                for (var i = 1; i < line.Count; i += 2)
                    _model.Tints[line[i]] = line[i + 1];
                break;
            case "glow": _model.Values[string.Join(' ', line.Words[..5])] = line; break; // a bone may carry several
            case "camera" or "sun" or "air" or "rim" or "fog" or "back" or "shadow" or "grass" or "voice" or "friends" or "opens":
                _model.Values[line[0]] = line;
                break;
            case "bone" or "socket" or "size" or "star" or "same" when isPut: break;
            case "bone": _model.SetBone(line[1], line[2], line.Vector(3), line); break;
            case "socket": _model.Sockets[line[1]] = new ModelSocket(line[1], line[2], line.Vector(3)); break;
            case "size": _model.Size = line.Number(1); break;
            case "star": _model.Stars[line.Whole(1)] = new ModelStar(line.Number(2), line[3]); break;
            case "same": _same[line[1]] = (line[2], line); break;
            default: throw line.Fault($"unknown word '{line[0]}'");
        }
    }

    void Put(RecipeLine line, ModelPlace place, int depth)
    {
        var size = line.Find("size") is var at and > 0 ? line.Number(at + 1) : 1;
        var matrix = Matrix4x4.CreateScale(size) * PartBuilder.TurnOf(line) * Matrix4x4.CreateTranslation(line.Vector(3));
        foreach (var offset in PartBuilder.CopiesOf(line))
        {
            var inner =
                new ModelPlace(place.Bone ?? line[2], matrix * Matrix4x4.CreateTranslation(offset) * place.Matrix, ColorsOf(line), place);
            ReadFile(KitNamed(line[1]), inner, depth + 1, line);
        }
    }

    string KitNamed(string name)
    {
        var kit = $"kit/{name}.model";
        using var found = files.Open(kit);
        return found != null ? kit : $"models/{name}.model";
    }

    /// <summary>"with leaf coral": inside the kit leaf means coral.</summary>
    static Dictionary<string, string> ColorsOf(RecipeLine line)
    {
        var colors = new Dictionary<string, string>();
        if (line.Find("with") is var at and > 0)
            for (var i = at + 1; i < line.Count; i += 2)
                colors[line[i]] = line[i + 1];
        return colors;
    }
}
