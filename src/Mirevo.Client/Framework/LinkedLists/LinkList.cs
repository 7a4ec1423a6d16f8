/*
 * Keeps a doubly linked chain together with both of its ends, so that adding at the end needs no
 * walk. LinkNodeExtension sets the links, and the methods here move _first and _last to match;
 * both are null when the list is empty. Foreach, InvForeach and FindFirst raise _lockDepth while
 * they run, and Remove, RemoveWhere and Clear return false until it is back at zero.
 */
using System.Collections;

namespace Mirevo.Client.Framework;

/// <summary>A linked list that knows both ends. Nodes can't be removed during a loop.</summary>
public class LinkList<T> : IEnumerable<T> where T : LinkNode<T>
{
    T? _first;
    T? _last;

    /// <summary>Number of running loops.</summary>
    int _lockDepth;

    public bool Empty => _first == null;

    public bool CanRemove => _lockDepth == 0;

    public T? First => _first;

    public T? Last => _last;

    /// <param name="t">A node without links.</param>
    public bool Add(T? t)
    {
        if (t == null)
            return false;
        // Does nothing if the list is empty, so the node keeps whatever links it came with.
        t.LinkAfter(_last);
        _first ??= t;
        _last = t;
        return true;
    }

    public bool Insert(T? t, T? beforeWitch)
    {
        if (beforeWitch == null)
            return Add(t);
        if (t == null)
            return false;
        t.LinkBefore(beforeWitch);
        if (ReferenceEquals(_first, beforeWitch))
            _first = t;
        return true;
    }

    /// <param name="t">A node of this list.</param>
    /// <param name="act">Called with the removed node.</param>
    public bool Remove(T? t, Action<T>? act = null)
    {
        if (t == null || !CanRemove)
            return false;
        // Both ends must move before UnlinkSelf, which clears the links read here. Removing the
        // only node sets both to null.
        if (ReferenceEquals(_last, t))
            _last = t.Prev;
        if (ReferenceEquals(_first, t))
            _first = t.Next;
        t.UnlinkSelf();
        act?.Invoke(t);
        return true;
    }

    public bool Clear(Action<T>? act = null)
    {
        if (!CanRemove)
            return false;
        while (_first is { } node)
        {
            // Steps on before the links are cleared. The node is already detached when act gets
            // it.
            _first = node.Next;
            node.Prev = node.Next = null;
            act?.Invoke(node);
        }
        _last = null;
        return true;
    }

    public bool RemoveWhere(Predicate<T> predicate, Action<T>? act = null)
    {
        if (!CanRemove)
            return false;
        for (var node = _first; node != null;)
        {
            // Read first, because Remove clears the node's links.
            var next = node.Next;
            if (predicate(node))
                Remove(node, act);
            node = next;
        }
        return true;
    }

    /// <summary>Includes nodes that are added during the loop.</summary>
    public void Foreach(Action<T> action)
    {
        // A count lets loops nest: an inner loop that ends doesn't unlock the outer one.
        _lockDepth++;
        try { _first.ForEach(action); }
        finally { _lockDepth--; }
    }

    /// <summary>From the last to the first.</summary>
    public void InvForeach(Action<T> action)
    {
        _lockDepth++;
        try
        {
            for (var node = _last; node != null; node = node.Prev)
                action(node);
        }
        finally { _lockDepth--; }
    }

    public T? FindFirst(Predicate<T> predicate)
    {
        _lockDepth++;
        try { return _first.FindFirst(predicate); }
        finally { _lockDepth--; }
    }

    public Enumerator GetEnumerator() => new(_first);

    IEnumerator<T> IEnumerable<T>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public struct Enumerator(T? startNode) : IEnumerator<T>
    {
        readonly T? _startNode = startNode;
        T? _curNode;

        public readonly T Current => _curNode!;

        readonly object IEnumerator.Current => Current;

        public bool MoveNext()
        {
            var next = _curNode == null ? _startNode : _curNode.Next;
            // Stays on the last node at the end. With A and B, the calls reach A, then B, then
            // return false with B still current, and a later call finds a node added after B.
            _curNode = next ?? _curNode;
            return next != null;
        }

        public void Reset() => _curNode = null;

        public readonly void Dispose() { }
    }
}
