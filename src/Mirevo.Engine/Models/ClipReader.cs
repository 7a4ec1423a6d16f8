/*
 * Collects the tracks and events of one clip and builds it. The head line gives name, length and
 * looping; Read takes each following line, and Build comes last, as it copies what was gathered so
 * far.
 */
namespace Mirevo.Engine;

/// <summary>Reads a clip: "clip run .5 loop" with a line for each track and event below it.</summary>
public sealed class ClipReader(RecipeLine head)
{
    static readonly Dictionary<string, Channel> _channels = new()
    {
        ["px"] = Channel.PositionX, ["py"] = Channel.PositionY, ["pz"] = Channel.PositionZ,
        ["rx"] = Channel.AngleX, ["ry"] = Channel.AngleY, ["rz"] = Channel.AngleZ, ["s"] = Channel.Size,
    };

    readonly List<Track> _tracks = [];
    readonly List<ClipEvent> _events = [];

    public string Name => head[1];

    /// <summary>"arm_l rx 0:0 .5:40", "panel CanvasGroup.Alpha 0:0 1:1" or "event .3 Method argument".</summary>
    public void Read(RecipeLine line)
    {
        if (line[0] == "event")
        {
            // Words after the method are joined again, so an argument may hold spaces; without any
            // it is empty.
            _events.Add(new ClipEvent(line.Number(1), line[2], string.Join(' ', line.Words[3..])));
            return;
        }
        // Known short names come first; any other name needs a dot to pass as a field.
        var isPlace = _channels.TryGetValue(line[1], out var channel);
        if (!isPlace && !line[1].Contains('.'))
            throw line.Fault($"'{line[1]}' is neither a channel nor a field");
        _tracks.Add(isPlace ? new Track(line[0], channel, KeysOf(line)) : new Track(line[0], Channel.Field, KeysOf(line), line[1]));
    }

    public Clip Build() => new(Name, head.Number(2), head.Has("loop"), [.. _tracks], [.. _events]);

    /// <summary>
    /// Keys start at the third word and stay in written order: ".5:40" becomes time .5 and value
    /// 40.
    /// </summary>
    static (float, float)[] KeysOf(RecipeLine line)
    {
        var keys = new List<(float Time, float Value)>();
        for (var i = 2; i < line.Count; i++)
        {
            if (line[i].Split(':') is not [var time, var value])
                throw line.Fault($"'{line[i]}' is no time:value");
            keys.Add((line.ToNumber(time), line.ToNumber(value)));
        }
        return keys.Count > 0 ? [.. keys] : throw line.Fault("a track needs at least one time:value");
    }
}
