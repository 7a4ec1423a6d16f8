namespace Mirevo.Engine;

/// <summary>Puts a tree of nodes into the poses of clips. Finds the nodes that a clip names once, before it first plays.</summary>
sealed class Poser(Node root)
{
    const int Missing = -1;

    readonly List<PosedNode> nodes = [];
    readonly List<Action<float>> fields = [];
    readonly Dictionary<Clip, int[]> slots = new(ReferenceEqualityComparer.Instance);
    readonly PoseBuffer present = new(), other = new();

    /// <summary>What <see cref="present"/> holds: movements that are over stay in their last pose.</summary>
    (Clip? Clip, float Time) taken;

    /// <summary>Takes a clip's pose at a time. Call <see cref="Apply"/> when all are in.</summary>
    public void Take(Clip clip, float time)
    {
        if (ReferenceEquals(taken.Clip, clip) && taken.Time == time)
            return;
        taken = (clip, time);
        Sample(clip, time, present);
    }

    /// <summary>Takes the mixture of two clips' poses.</summary>
    /// <param name="share">1 shows only the second one.</param>
    public void Take(Clip first, float firstTime, Clip second, float secondTime, float share)
    {
        taken = default;
        SlotsOf(second); // both poses are of all nodes
        Sample(first, firstTime, present);
        Sample(second, secondTime, other);
        present.Mix(other, share);
    }

    public void Apply()
    {
        for (var i = 0; i < nodes.Count; i++)
            nodes[i].Apply(present.Nodes[i]);
        for (var i = 0; i < fields.Count; i++)
            if (!float.IsNaN(present.Fields[i]))
                fields[i](present.Fields[i]);
    }

    void Sample(Clip clip, float time, PoseBuffer into)
    {
        var places = SlotsOf(clip);
        into.Clear(nodes.Count, fields.Count);
        var tracks = clip.Tracks;
        for (var i = 0; i < tracks.Length; i++)
        {
            if (places[i] == Missing)
                continue;
            var value = tracks[i].At(time);
            var channel = tracks[i].Channel;
            if (channel == Channel.Field)
            {
                into.Fields[places[i]] = value;
                continue;
            }
            ref var pose = ref into.Nodes[places[i]];
            if (channel == Channel.Size)
                pose.Size *= value;
            else if (channel >= Channel.AngleX)
                pose.Turn[channel - Channel.AngleX] += value;
            else
                pose.Move[(int)channel] += value;
        }
    }

    int[] SlotsOf(Clip clip)
    {
        if (slots.TryGetValue(clip, out var found))
            return found;
        slots.Add(clip, found = new int[clip.Tracks.Length]);
        for (var i = 0; i < found.Length; i++)
            found[i] = SlotOf(clip.Tracks[i]);
        return found;
    }

    int SlotOf(Track track)
    {
        if (track.Channel == Channel.Field)
        {
            if (Find(root, track.Target) is not { } owner || PosedField.Bind(owner, track.Field) is not { } setter)
                return Missing;
            fields.Add(setter);
            return fields.Count - 1;
        }
        var slot = nodes.FindIndex(posed => posed.Node.Name == track.Target);
        if (slot < 0)
        {
            if (Find(root, track.Target) is not { } node)
                return Missing;
            slot = nodes.Count;
            nodes.Add(new PosedNode(node));
        }
        nodes[slot].Mark(track.Channel);
        return slot;
    }

    /// <summary>By path, or by name anywhere below.</summary>
    static Node? Find(Node from, string target)
    {
        if (target == "")
            return from;
        if (from.Find(target) is { } found)
            return found;
        foreach (var child in from.Children)
            if (Find(child, target) is { } below)
                return below;
        return null;
    }
}
