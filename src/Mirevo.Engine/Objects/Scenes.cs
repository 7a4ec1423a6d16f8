namespace Mirevo.Engine;

/// <summary>The object trees of the running game.</summary>
public static partial class Scenes
{
    static readonly List<Node> _roots = [];

    public static IReadOnlyList<Node> Roots => _roots;

    /// <summary>The first active object with this name; a path finds the descendant of a root.</summary>
    public static Node? Find(string path)
    {
        var slash = path.IndexOf('/');
        if (slash > 0)
        {
            foreach (var root in _roots)
                if (root.ActiveInTree && path.AsSpan(0, slash).SequenceEqual(root.Name)
                    && root.Find(path[(slash + 1)..]) is { ActiveInTree: true } found)
                    return found;
            return null;
        }
        foreach (var root in _roots)
            if (Below(root, path) is { } found)
                return found;
        return null;
    }

    /// <summary>The first active component of a class anywhere.</summary>
    public static T? Get<T>() where T : class
    {
        foreach (var root in _roots)
            if (root.GetBelow<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>Ends everything, for tests and the end of the program.</summary>
    public static void Clear()
    {
        while (_roots.Count > 0)
            _roots[^1].DestroyNow();
    }

    internal static void AddRoot(Node node) => _roots.Add(node);

    internal static void RemoveRoot(Node node) => _roots.Remove(node);

    internal static int IndexOf(Node node) => _roots.IndexOf(node);

    internal static void MoveRoot(Node node, int index)
    {
        if (!_roots.Remove(node))
            return;
        _roots.Insert(Math.Clamp(index, 0, _roots.Count), node);
    }

    static Node? Below(Node node, string name)
    {
        if (!node.ActiveInTree)
            return null;
        if (node.Name == name)
            return node;
        foreach (var child in node.Children)
            if (Below(child, name) is { } found)
                return found;
        return null;
    }
}
