namespace Mirevo.Engine;

/// <summary>All that cameras can draw, and the order in which one camera draws what it sees.</summary>
public sealed class DrawList
{
    readonly record struct Key(ulong Order, float Distance, int Tree, int Added) : IComparable<Key>
    {
        public int CompareTo(Key other)
        {
            if (Order != other.Order)
                return Order < other.Order ? -1 : 1;
            if (Distance != other.Distance)
                return Distance < other.Distance ? -1 : 1;
            return Tree != other.Tree ? Tree.CompareTo(other.Tree) : Added.CompareTo(other.Added);
        }
    }

    readonly List<IDrawn> _members = [];
    Key[] _keys = new Key[64];
    IDrawn[] _seen = new IDrawn[64];

    /// <summary>What cameras choose from.</summary>
    public static DrawList World { get; } = new();

    /// <summary>Drawn over everything, after all cameras, straight into the window.</summary>
    public static DrawList Overlay { get; } = new();

    public int Count => _members.Count;

    public void Add(IDrawn member) => _members.Add(member);

    public void Remove(IDrawn member) => _members.Remove(member);

    /// <summary>Draws what a camera sees.</summary>
    /// <param name="layers">One bit for each layer.</param>
    internal void Draw(DrawView view, int layers, DrawPart part = DrawPart.All)
    {
        var count = Choose(view, layers, part);
        Array.Sort(_keys, _seen, 0, count);
        for (var i = 0; i < count;)
        {
            var end = i + 1;
            if (_seen[i].Batch is not { } batch)
                Draw(view, _seen[i]);
            else
            {
                while (end < count && ReferenceEquals(_seen[end].Batch, batch))
                    end++;
                batch.Draw(view, _seen.AsSpan(i, end - i));
            }
            i = end;
        }
        Array.Clear(_seen, 0, count); // hold nothing back from being collected
    }

    /// <summary>Adds what a camera sees of the figures, in no order.</summary>
    internal void FindFigures(DrawView view, int layers, List<SkinRenderer> found)
    {
        foreach (var member in _members)
            if (member is SkinRenderer { IsFigure: true } figure && IsOn(layers, member) && member.IsSeenBy(view))
                found.Add(figure);
    }

    /// <summary>Whether canvases lie above everything else that a camera sees.</summary>
    /// <param name="hasMore">There is something else.</param>
    internal bool EndsWithCanvases(DrawView view, int layers, out bool hasMore)
    {
        var (lowestCanvas, highest) = (ulong.MaxValue, ulong.MinValue);
        hasMore = false;
        foreach (var member in _members)
        {
            if (member is GroundShadows || !IsOn(layers, member) || !member.IsSeenBy(view))
                continue;
            if (member is Canvas)
                lowestCanvas = Math.Min(lowestCanvas, OrderOf(member));
            else
                (hasMore, highest) = (true, Math.Max(highest, OrderOf(member)));
        }
        return !hasMore || highest < lowestCanvas;
    }

    /// <summary>Changes when any scenery on these layers looks different.</summary>
    internal int SceneryState(int layers)
    {
        var state = 0;
        foreach (var member in _members)
            if (IsOn(layers, member) && member.SceneryState is { } own)
                state = HashCode.Combine(state, own);
        return state;
    }

    static bool IsOn(int layers, IDrawn member) => member.Layer < 0 || (layers & 1 << member.Layer) != 0;

    static ulong OrderOf(IDrawn member) =>
        (ulong)member.SortRank << 48 | (ulong)(uint)(member.SortOrder ^ int.MinValue) << 16 | (ushort)member.Queue;

    static bool TakesPart(IDrawn member, DrawPart part) => part switch
    {
        DrawPart.Scenery => member.SceneryState != null,
        DrawPart.AllButScenery => member.SceneryState == null,
        DrawPart.Figures => member.IsFigure,
        DrawPart.AllButFigures => member.SceneryState == null && !member.IsFigure,
        DrawPart.AllButCanvases => member is not Canvas,
        DrawPart.Shadows => member.CastsShadows && member.Queue < Shader.SeeThrough,
        _ => true,
    };

    int Choose(DrawView view, int layers, DrawPart part)
    {
        var count = 0;
        for (var i = 0; i < _members.Count; i++)
        {
            var member = _members[i];
            if (!IsOn(layers, member) || !TakesPart(member, part) || !member.IsSeenBy(view))
                continue;
            if (count == _seen.Length)
            {
                Array.Resize(ref _seen, 2 * count);
                Array.Resize(ref _keys, 2 * count);
            }
            var distance = member.DistanceFrom(view);
            if (member.Queue >= Shader.SeeThrough)
                distance = -distance;
            _keys[count] = new Key(OrderOf(member), distance, member.TreeOrder, i);
            _seen[count++] = member;
        }
        return count;
    }

    static void Draw(DrawView view, IDrawn member)
    {
        try
        {
            member.Draw(view);
        }
        catch (Exception exception)
        {
            Log.Exception(exception, $"drawing {member}");
        }
    }
}
