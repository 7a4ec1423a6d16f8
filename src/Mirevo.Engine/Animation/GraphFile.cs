/*
 * Turns an AnimatorGraph into bytes and back. Both directions go through the clips first, then a
 * flag that tells a FigureGraph, and only for other graphs the states and moves. The bytes carry
 * no marks between values, so Write and Read must name the same values in the same order and
 * width; a change to one needs the same change in the other, and graphs already packaged must be
 * written anew.
 */
namespace Mirevo.Engine;

/// <summary>Graphs as they are packaged. Those of figures are only their clips: the states follow from them.</summary>
public static class GraphFile
{
    public static byte[] Write(AnimatorGraph graph)
    {
        var bytes = new MemoryStream();
        using var file = new BinaryWriter(bytes);
        file.Write7BitEncodedInt(graph.Clips.Count);
        foreach (var clip in graph.Clips)
            Write(file, clip);
        file.Write(graph is FigureGraph);
        // The constructor of FigureGraph builds its states from the clips, so nothing more is
        // needed. BinaryWriter passes each value straight on to the stream, which makes ToArray
        // complete without a flush.
        if (graph is FigureGraph)
            return bytes.ToArray();

        file.Write7BitEncodedInt(graph.States.Count);
        foreach (var state in graph.States)
        {
            file.Write(state.Name);
            file.Write(state.Clip);
            Write(file, state.Speed);
            Write(file, state.Time);
        }
        file.Write7BitEncodedInt(graph.Moves.Length);
        foreach (var move in graph.Moves)
        {
            Write(file, move.From);
            file.Write(move.To.Value);
            Write(file, move.Condition);
            file.Write(move.Wanted);
            file.Write(move.Fade);
        }
        return bytes.ToArray();
    }

    /// <summary>
    /// The graph's name isn't among the bytes; the caller supplies it.
    /// </summary>
    public static AnimatorGraph Read(byte[] bytes, string name)
    {
        using var file = new BinaryReader(new MemoryStream(bytes, writable: false));
        var clips = new Clip[file.Read7BitEncodedInt()];
        for (var i = 0; i < clips.Length; i++)
            clips[i] = Read(file);
        if (file.ReadBoolean())
            return new FigureGraph(name, clips);

        var states = new AnimatorState[file.Read7BitEncodedInt()];
        // C# evaluates arguments from left to right and the initializer after them, which gives
        // the order of Write: name, clip, speed, time. Swapping Speed and Time here would swap
        // their values.
        for (var i = 0; i < states.Length; i++)
            states[i] = new AnimatorState(file.ReadString(), file.ReadString()) { Speed = ReadName(file), Time = ReadName(file) };
        var moves = new AnimatorMove[file.Read7BitEncodedInt()];
        for (var i = 0; i < moves.Length; i++)
            moves[i] = new AnimatorMove(ReadName(file), file.ReadInt32(), ReadName(file), file.ReadBoolean(), file.ReadSingle());
        return new AnimatorGraph(name, states, clips, moves);
    }

    /// <summary>−1 is no name's number.</summary>
    static void Write(BinaryWriter file, NameHash? name) => file.Write((name ?? NameHash.None).Value);

    /// <summary>
    /// Turns the number of None back into null, so a move from any state, or one without a
    /// condition, survives the round trip. 0 stays a name of its own, First.
    /// </summary>
    static NameHash? ReadName(BinaryReader file) =>
        file.ReadInt32() is var value && value == NameHash.None.Value ? null : (NameHash?)new NameHash(value);

    static void Write(BinaryWriter file, Clip clip)
    {
        file.Write(clip.Name);
        file.Write(clip.Length);
        file.Write(clip.Loops);
        file.Write7BitEncodedInt(clip.Tracks.Length);
        foreach (var track in clip.Tracks)
        {
            file.Write(track.Target);
            // The channel is kept as its number, so renumbering the enum would change what
            // packaged clips move.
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
            for (var key = 0; key < keys.Length; key++)
                keys[key] = (file.ReadSingle(), file.ReadSingle());
            // Many tracks name the same node; interning lets them share one string instead of one
            // copy per track.
            tracks[i] = new Track(string.Intern(target), channel, keys, field);
        }
        var events = new ClipEvent[file.Read7BitEncodedInt()];
        for (var i = 0; i < events.Length; i++)
            events[i] = new ClipEvent(file.ReadSingle(), file.ReadString(), file.ReadString());
        return new Clip(name, length, loops, tracks, events);
    }
}
