namespace Mirevo.Client.Framework;

/// <summary>
/// The places to look at next, sorted from the dearest to the cheapest, so that the next one is taken from the end. Among equals the
/// newest comes first.
/// </summary>
sealed class OpenList<T> where T : PathNode
{
    T[] nodes = new T[16];
    int count;

    public void Clear()
    {
        Array.Clear(nodes, 0, count);
        count = 0;
    }

    public void Push(T node)
    {
        if (count == nodes.Length)
            Array.Resize(ref nodes, count * 2);
        var place = PlaceOf(node.EstimiateTotalCost);
        Array.Copy(nodes, place, nodes, place + 1, count - place);
        nodes[place] = node;
        count++;
        node.Closed = false;
    }

    public T? Pop()
    {
        if (count == 0)
            return null;
        var node = nodes[--count];
        nodes[count] = null!;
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
        while (!ReferenceEquals(nodes[place], node))
            place--;
        count--;
        Array.Copy(nodes, place + 1, nodes, place, count - place);
    }

    /// <summary>Returns the position after all nodes that cost the same or more.</summary>
    int PlaceOf(long totalCost)
    {
        var (from, to) = (0, count);
        while (from < to)
        {
            var middle = (from + to) / 2;
            if (nodes[middle].EstimiateTotalCost < totalCost)
                to = middle;
            else
                from = middle + 1;
        }
        return from;
    }
}
