namespace Mirevo.Engine;

/// <summary>The object trees of the running game.</summary>
public static partial class Scenes
{
    static readonly List<Node> roots = [];

    public static IReadOnlyList<Node> Roots => roots;

    /// <summary>The first active object with this name; a path finds the descendant of a root.</summary>
    public static Node? Find(string path)
    {
        var slash = path.IndexOf('/');
        if (slash > 0)
        {
            foreach (var root in roots)
                if (root.ActiveInTree && path.AsSpan(0, slash).SequenceEqual(root.Name)
                    && root.Find(path[(slash + 1)..]) is { ActiveInTree: true } found)
                    return found;
            return null;
        }
        foreach (var root in roots)
            if (Below(root, path) is { } found)
                return found;
        return null;
    }

    /// <summary>The first active component of a class anywhere.</summary>
    public static T? Get<T>() where T : class
    {
        foreach (var root in roots)
            if (root.GetBelow<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>Ends everything, for tests and the end of the program.</summary>
    public static void Clear()
    {
        while (roots.Count > 0)
            roots[^1].DestroyNow();
    }

    internal static void AddRoot(Node node) => roots.Add(node);

    internal static void RemoveRoot(Node node) => roots.Remove(node);

    internal static int IndexOf(Node node) => roots.IndexOf(node);

    internal static void MoveRoot(Node node, int index)
    {
        if (!roots.Remove(node))
            return;
        roots.Insert(Math.Clamp(index, 0, roots.Count), node);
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
