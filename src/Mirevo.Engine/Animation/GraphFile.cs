namespace Mirevo.Engine;

/// <summary>The clips of a figure as they are packaged; its states follow from them.</summary>
public static class GraphFile
{
    public static byte[] Write(AnimatorGraph graph)
    {
        var bytes = new MemoryStream();
        using var file = new BinaryWriter(bytes);
        file.Write7BitEncodedInt(graph.Clips.Count);
        foreach (var clip in graph.Clips) Write(file, clip);
        return bytes.ToArray();
    }

    public static FigureGraph Read(byte[] bytes, string name)
    {
        using var file = new BinaryReader(new MemoryStream(bytes, writable: false));
        var clips = new Clip[file.Read7BitEncodedInt()];
        for (var i = 0; i < clips.Length; i++) clips[i] = Read(file);
        return new FigureGraph(name, clips);
    }

    static void Write(BinaryWriter file, Clip clip)
    {
        file.Write(clip.Name);
        file.Write(clip.Length);
        file.Write(clip.Loops);
        file.Write7BitEncodedInt(clip.Tracks.Length);
        foreach (var track in clip.Tracks)
        {
            file.Write(track.Target);
            file.Write((byte)track.Channel);
            file.Write(track.Field);
            file.Write7BitEncodedInt(track.Keys.Length);
            foreach (var (time, value) in track.Keys)
            {
                file.Write(time);
                file.Write(value);
            }
        }
        file.Write7BitEncodedInt(clip.Events.Length);
        foreach (var call in clip.Events)
        {
            file.Write(call.Time);
            file.Write(call.Method);
            file.Write(call.Argument);
        }
    }

    static Clip Read(BinaryReader file)
    {
        var (name, length, loops) = (file.ReadString(), file.ReadSingle(), file.ReadBoolean());
        var tracks = new Track[file.Read7BitEncodedInt()];
        for (var i = 0; i < tracks.Length; i++)
        {
            var (target, channel, field) = (file.ReadString(), (Channel)file.ReadByte(), file.ReadString());
            var keys = new (float, float)[file.Read7BitEncodedInt()];
            for (var key = 0; key < keys.Length; key++) keys[key] = (file.ReadSingle(), file.ReadSingle());
            tracks[i] = new Track(string.Intern(target), channel, keys, field);
        }
        var events = new ClipEvent[file.Read7BitEncodedInt()];
        for (var i = 0; i < events.Length; i++) events[i] = new ClipEvent(file.ReadSingle(), file.ReadString(), file.ReadString());
        return new Clip(name, length, loops, tracks, events);
    }
}
