namespace Mirevo.Client.Framework;

/// <summary>
/// The places to look at next, sorted from the dearest to the cheapest, so that the next one is taken from the end. Among equals the
/// newest comes first.
/// </summary>
sealed class OpenList<T> where T : PathNode
{
    T[] _nodes = new T[16];
    int _count;

    public void Clear()
    {
        Array.Clear(_nodes, 0, _count);
        _count = 0;
    }

    public void Push(T node)
    {
        if (_count == _nodes.Length)
            Array.Resize(ref _nodes, _count * 2);
        var place = PlaceOf(node.EstimiateTotalCost);
        Array.Copy(_nodes, place, _nodes, place + 1, _count - place);
        _nodes[place] = node;
        _count++;
        node.Closed = false;
    }

    public T? Pop()
    {
        if (_count == 0)
            return null;
        var node = _nodes[--_count];
        _nodes[_count] = null!;
        node.Closed = true;
        return node;
    }

    /// <summary>Called when a cheaper path to a place was found. Moves open nodes forward and reopens closed ones.</summary>
    public void Lower(T node, long alreadyCost, long totalCost)
    {
        if (!node.Closed)
            Remove(node);
        node.AlreadyCost = alreadyCost;
        node.EstimiateTotalCost = totalCost;
        Push(node);
    }

    void Remove(T node)
    {
        var place = PlaceOf(node.EstimiateTotalCost) - 1;
        while (!ReferenceEquals(_nodes[place], node))
            place--;
        _count--;
        Array.Copy(_nodes, place + 1, _nodes, place, _count - place);
    }

    /// <summary>Returns the position after all nodes that cost the same or more.</summary>
    int PlaceOf(long totalCost)
    {
        var (from, to) = (0, _count);
        while (from < to)
        {
            var middle = (from + to) / 2;
            if (_nodes[middle].EstimiateTotalCost < totalCost)
                to = middle;
            else
                from = middle + 1;
        }
        return from;
    }
}
