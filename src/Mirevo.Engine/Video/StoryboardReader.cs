namespace Mirevo.Engine;

/// <summary>
/// Reads a storyboard: "video name seconds", then "back colour", "layer picture x y width height" with "move", "size", "turn" and
/// "fade" below it, "say time text seconds", after which an x can follow, and "sound time key".
/// </summary>
public sealed class StoryboardReader(Func<string, Texture?> pictures, Func<string, Sound?> sounds)
{
    /// <exception cref="RecipeException">A line is wrong or names something that is missing.</exception>
    public Storyboard Read(IReadOnlyList<RecipeLine> lines)
    {
        if (lines.Count == 0 || lines[0][0] != "video")
            throw new RecipeException("video", 1, "a storyboard begins with 'video', its name and its seconds");
        var story = new Storyboard(lines[0][1],
            lines[0].Number(2) is var length and > 0 ? length : throw lines[0].Fault("a film lasts longer than that"));
        StoryLayer? layer = null;
        foreach (var line in lines.Skip(1))
        {
            if (line.IsIndented)
                Animate(layer ?? throw line.Fault("this belongs below a layer"), line);
            else if (line[0] == "layer")
                story.Layers.Add(layer = ReadLayer(line));
            else
                ReadLine(story, line);
        }
        return story;
    }

    StoryLayer ReadLayer(RecipeLine line)
    {
        var picture = pictures(line[1]) ?? throw line.Fault($"there is no picture '{line[1]}'");
        return new StoryLayer(picture, new Vector2(line.Number(2), line.Number(3)), new Vector2(line.Number(4), line.Number(5)));
    }

    void ReadLine(Storyboard story, RecipeLine line)
    {
        switch (line[0])
        {
            case "back":
                story.Back = Palette.TryGet(line[1], out var color) ? color : throw line.Fault($"there is no colour '{line[1]}'");
                break;
            case "say":
                story.Captions.Add(new StoryCaption(line.Number(1), line.Number(3), line[2], line.Count > 4 ? line.Number(4) : 0));
                break;
            case "sound":
                story.Sounds.Add(new StorySound(line.Number(1), sounds(line[2]) ?? throw line.Fault($"there is no sound '{line[2]}'")));
                break;
            default: throw line.Fault($"unknown word '{line[0]}'");
        }
    }

    static void Animate(StoryLayer layer, RecipeLine line)
    {
        if (line.Count < 2)
            throw line.Fault($"'{line[0]}' needs at least one time:value");
        var track = new StoryTrack([.. line.Words[1..].ToArray().Select(word => KeyOf(word, line))]);
        switch (line[0])
        {
            case "move": layer.Move = track; break;
            case "size": layer.Grow = track; break;
            case "turn": layer.Turn = track; break;
            case "fade": layer.Fade = track; break;
            default: throw line.Fault($"unknown word '{line[0]}'");
        }
    }

    /// <summary>"time:value" or "time:x,y".</summary>
    static (float, Vector2) KeyOf(string word, RecipeLine line)
    {
        if (word.Split(':') is not [var time, var value])
            throw line.Fault($"'{word}' is no time:value");
        var numbers = line.ToNumbers(value);
        return (line.ToNumber(time), new Vector2(numbers[0], numbers[^1]));
    }
}
