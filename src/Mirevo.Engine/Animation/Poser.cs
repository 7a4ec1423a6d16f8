namespace Mirevo.Engine;

/// <summary>Puts a tree of nodes into the poses of clips. Finds the nodes that a clip names once, before it first plays.</summary>
sealed class Poser(Node root)
{
    const int Missing = -1;

    readonly List<PosedNode> _nodes = [];
    readonly List<Action<float>> _fields = [];
    readonly Dictionary<Clip, int[]> _slots = new(ReferenceEqualityComparer.Instance);
    readonly PoseBuffer _present = new(), _other = new();

    /// <summary>What <see cref="_present"/> holds: movements that are over stay in their last pose.</summary>
    (Clip? Clip, float Time) _taken;

    /// <summary>Takes a clip's pose at a time. Call <see cref="Apply"/> when all are in.</summary>
    public void Take(Clip clip, float time)
    {
        if (ReferenceEquals(_taken.Clip, clip) && _taken.Time == time)
            return;
        _taken = (clip, time);
        Sample(clip, time, _present);
    }

    /// <summary>Takes the mixture of two clips' poses.</summary>
    /// <param name="share">1 shows only the second one.</param>
    public void Take(Clip first, float firstTime, Clip second, float secondTime, float share)
    {
        _taken = default;
        SlotsOf(second); // both poses are of all nodes
        Sample(first, firstTime, _present);
        Sample(second, secondTime, _other);
        _present.Mix(_other, share);
    }

    public void Apply()
    {
        for (var i = 0; i < _nodes.Count; i++)
            _nodes[i].Apply(_present.Nodes[i]);
        for (var i = 0; i < _fields.Count; i++)
            if (!float.IsNaN(_present.Fields[i]))
                _fields[i](_present.Fields[i]);
    }

    /// <summary>Puts the nodes back to where others find their rest.</summary>
    public void Leave()
    {
        foreach (var posed in _nodes)
            if (!posed.Node.IsDestroyed)
                posed.Apply(NodePose.Rest);
    }

    void Sample(Clip clip, float time, PoseBuffer into)
    {
        var places = SlotsOf(clip);
        into.Clear(_nodes.Count, _fields.Count);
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
        if (_slots.TryGetValue(clip, out var found))
            return found;
        _slots.Add(clip, found = new int[clip.Tracks.Length]);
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
            _fields.Add(setter);
            return _fields.Count - 1;
        }
        var slot = _nodes.FindIndex(posed => posed.Node.Name == track.Target);
        if (slot < 0)
        {
            if (Find(root, track.Target) is not { } node)
                return Missing;
            slot = _nodes.Count;
            _nodes.Add(new PosedNode(node));
        }
        _nodes[slot].Mark(track.Channel);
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
