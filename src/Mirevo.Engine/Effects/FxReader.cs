namespace Mirevo.Engine;

/// <summary>Makes an effect of its lines, in the colours of a tone.</summary>
sealed class FxReader(FxLib lib, FxTone tone)
{
    const int MostColors = 8;

    RecipeLine _line = null!;
    int _at;

    public FxRecipe Read(string name, IReadOnlyList<RecipeLine> lines)
    {
        var recipe = new FxRecipe(name, tone);
        var items = new List<FxItem>();
        foreach (var next in lines)
        {
            (_line, _at) = (next, 1);
            if (_line[0] == "effect")
                ReadHead(recipe);
            else if (_line[0] == "as")
                recipe.Aliases = [.. recipe.Aliases, .. _line.Words[1..].ToArray().Select(InTone)];
            else
                items.Add(ReadItem());
        }
        recipe.Items = [.. items];
        return recipe;
    }

    void ReadHead(FxRecipe recipe)
    {
        for (_at = 2; _at < _line.Count; _at++)
            switch (_line[_at])
            {
                case "time": recipe.Time = Number(); break;
                case "loop": recipe.Loops = true; break;
                case "out": recipe.FadeOut = Number(); break;
                case "ui": recipe.IsInWindow = true; break;
                case "in": recipe.Folder = Word(); break;
                case "on": recipe.Socket = Word(); break;
                case "each": recipe.Each = Word(); break;
                default: throw _line.Fault($"unknown word '{_line[_at]}'");
            }
    }

    FxItem ReadItem()
    {
        if (!Enum.TryParse<FxKind>(_line[0], ignoreCase: true, out var kind))
            throw _line.Fault($"unknown word '{_line[0]}'");
        var item = new FxItem { Kind = kind };
        var look = new Look();
        _at = 0;
        switch (kind)
        {
            case FxKind.Emit or FxKind.Beam: (item.Cell, item.Frames) = Sprite(Word()); break;
            case FxKind.Mesh: item.Cell = FxSolids.Named(Word()) ?? throw _line.Fault($"there is no solid '{_line[_at]}'"); break;
            case FxKind.Use or FxKind.Sound: item.Plays = InTone(Word()); break;
            case FxKind.Light:
                (item.Cell, item.Frames) = Sprite("glow");
                (item.Adds, item.IsFlat, item.Turn) = (true, true, default);
                ReadColors(item, look);
                break;
            case FxKind.Body: ReadColors(item, look); break;
        }
        for (_at++; _at < _line.Count; _at++)
            ReadWord(item, look);
        item.Alpha = look.Alpha
            ?? (item.Stays
                ? new FxCurve(look.FirstAlpha) : new FxCurve(share => float.Lerp(look.FirstAlpha, look.LastAlpha, share * share)));
        return item;
    }

    /// <summary>Alpha comes from two words, in any order.</summary>
    sealed class Look
    {
        public float FirstAlpha = 1, LastAlpha;
        public FxCurve? Alpha;
    }

    void ReadWord(FxItem item, Look look)
    {
        switch (_line[_at])
        {
            case "n": item.Number = _line.Whole(++_at); break;
            case "rate": item.Rate = Number(); break;
            case "per": item.PerCell = Number(); break;
            case "at": item.At = Number(); break;
            case "for": item.For = Number(); break;
            case "step": item.Step = Number(); break;
            case "life": item.Life = Range(); break;
            case "stay": item.Stays = true; break;
            case "along": item.IsAlong = true; break;
            case "there": item.IsThere = true; break;
            case "ring": item.Ring = Number(); break;
            case "disc": item.Disc = Number(); break;
            case "ball": item.Ball = Number(); break;
            case "off": item.Offset = Vector(); break;

            case "speed": item.Speed = Range(); break;
            case "out": item.Outwards = Range(); break;
            case "dir": item.Direction = Vector3.Normalize(Vector()); break;
            case "cone": item.Cone = Number(); break;
            case "grav": item.Gravity = Number(); break;
            case "drag": item.Drag = Number(); break;
            case "orbit": item.Orbit = Number(); break;
            case "arc": item.Arc = Number(); break;
            case "follow": item.Follows = true; break;

            case "size" or "width": item.Size = Curve(static share => 1 - (1 - share) * (1 - share)); break;
            case "tint": ReadColors(item, look); break;
            case "alpha":
                if (NextIsKey())
                    look.Alpha = Curve(static share => share);
                else
                    look.FirstAlpha = Number();
                break;
            case "vary": item.Vary = Number(); break;
            case "wide": item.Width = Number(); break;
            case "turn": item.Turn = Range(); break;
            case "spin": item.Spin = Number(); break;
            case "stretch": item.Stretch = Number(); break;
            case "front": item.Front = Number(); break;
            case "fps": item.FrameRate = Number(); break;
            case "frame": item.Frame = _line.Whole(++_at); break;
            case "tile": item.Tile = Number(); break;
            case "jag": item.Jag = Number(); break;
            case "amount": item.Amount = Number(); break;
            case "add": item.Adds = true; break;
            case "flat": item.IsFlat = true; break;
            case "foot": item.IsOnFoot = true; break;
            case "aim": item.Aims = true; break;
            case "radial": item.IsRadial = true; break;
            case "end" or "hit": item.Plays = InTone(Word()); break;
            default: throw _line.Fault($"unknown word '{_line[_at]}'");
        }
    }

    /// <summary>Up to two colours, or keys such as "0:paper .4:coral"; then the alpha at the end.</summary>
    void ReadColors(FxItem item, Look look)
    {
        var keys = new List<(float Time, Color Color)>();
        while (_at + 1 < _line.Count && !RecipeLine.IsNumber(_line[_at + 1]) && keys.Count < MostColors)
        {
            var parts = _line[_at + 1].Split(':');
            if (!Palette.TryGet(ColorInTone(parts[^1]), out var color))
            {
                if (parts.Length > 1)
                    throw _line.Fault($"there is no colour '{parts[^1]}'");
                break;
            }
            keys.Add((parts.Length > 1 ? _line.ToNumber(parts[0]) : keys.Count, color));
            _at++;
        }
        if (keys.Count == 0)
            throw _line.Fault(_at + 1 < _line.Count ? $"there is no colour '{_line[_at + 1]}'" : "a colour is missing");
        if (_at + 1 < _line.Count && RecipeLine.IsNumber(_line[_at + 1]))
            look.LastAlpha = Number();
        item.Red = new FxCurve([.. keys.Select(static key => (key.Time, key.Color.R))]);
        item.Green = new FxCurve([.. keys.Select(static key => (key.Time, key.Color.G))]);
        item.Blue = new FxCurve([.. keys.Select(static key => (key.Time, key.Color.B))]);
    }

    (int Cell, int Frames) Sprite(string name)
        => lib.Sprites.TryGetValue(name == "motif" ? tone.Motif : name, out var frames)
            ? frames : throw _line.Fault($"there is no sprite '{name}'");

    /// <summary>"main+1" becomes the tone's main colour, one step lighter than the tone has it.</summary>
    string ColorInTone(string word)
    {
        var (name, steps) = Palette.Split(word);
        var own = name switch { "main" => tone.Main, "light" => tone.Light, "deep" => tone.Deep, _ => null };
        if (own == null || steps == 0)
            return own ?? word;
        var (other, otherSteps) = Palette.Split(own);
        return $"{other}{steps + otherSteps:+0;-0;}";
    }

    string InTone(string word) => word.Replace("{race}", tone.Name);

    string Word() => _line[++_at];

    float Number() => _line.Number(++_at);

    /// <summary>One number counts for both ends.</summary>
    Vector2 Range()
    {
        var from = Number();
        return new Vector2(from, _at + 1 < _line.Count && RecipeLine.IsNumber(_line[_at + 1]) ? Number() : from);
    }

    Vector3 Vector() => new(Number(), Number(), Number());

    bool NextIsKey() => _at + 1 < _line.Count && _line[_at + 1].Contains(':');

    FxCurve Curve(Func<float, float> ease)
    {
        if (!NextIsKey())
        {
            var range = Range();
            return new FxCurve(share => float.Lerp(range.X, range.Y, ease(share)));
        }
        var keys = new List<(float, float)>();
        while (NextIsKey())
        {
            var parts = Word().Split(':');
            keys.Add((_line.ToNumber(parts[0]), _line.ToNumber(parts[1])));
        }
        return new FxCurve([.. keys]);
    }
}
