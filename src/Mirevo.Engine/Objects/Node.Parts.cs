/*
 * Keeps a node's components in a list and searches it, upwards through the parents or down through
 * the descendants. The public Add overloads create an instance and hand it to the internal one,
 * which attaches it, marks the tree as changed and, on an active node, wakes and begins it through
 * Life. Searches pass over components that are leaving, although these stay in the list until
 * Forget removes them.
 */
namespace Mirevo.Engine;

public partial class Node
{
    readonly List<Component> _components = [];

    /// <summary>In the order in which they were added.</summary>
    public IReadOnlyList<Component> Components => _components;

    public T Add<T>() where T : Component, new() => (T)Add(new T());

    /// <summary>
    /// The class must derive from Component and have a public constructor without parameters;
    /// otherwise this throws.
    /// </summary>
    public Component Add(Type type) => Add((Component)Activator.CreateInstance(type)!);

    /// <summary>The first component of a class or interface, switched off or not.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in _components)
            if (component is T found && !component.IsLeaving)
                return found;
        return null;
    }

    public Component? Get(Type type)
    {
        foreach (var component in _components)
            if (type.IsInstanceOfType(component) && !component.IsLeaving)
                return component;
        return null;
    }

    /// <summary>
    /// A component that is leaving does not count, so a new one is added beside it.
    /// </summary>
    public T GetOrAdd<T>() where T : Component, new() => Get<T>() ?? Add<T>();

    /// <summary>Nearest first.</summary>
    public T? GetAbove<T>(bool includeSelf = true) where T : class
    {
        for (var node = includeSelf ? this : _parent; node is not null; node = node._parent)
            if (node.Get<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>On this node, then on its descendants: parents before children, children in order.</summary>
    public T? GetBelow<T>(bool includeInactive = false) where T : class
    {
        // An inactive node has no active descendants, so the whole branch can be skipped.
        if (!includeInactive && !ActiveInTree)
            return null;
        if (Get<T>() is { } own)
            return own;
        foreach (var child in _children)
            if (child.GetBelow<T>(includeInactive) is { } found)
                return found;
        return null;
    }

    public void GetAll<T>(List<T> found) where T : class
    {
        foreach (var component in _components)
            if (component is T match && !component.IsLeaving)
                found.Add(match);
    }

    /// <summary>Adds all of this node and its descendants to a list.</summary>
    public void GetAllBelow<T>(List<T> found, bool includeInactive = false) where T : class
    {
        if (!includeInactive && !ActiveInTree)
            return;
        GetAll(found);
        foreach (var child in _children)
            child.GetAllBelow(found, includeInactive);
    }

    public List<T> GetAllBelow<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        GetAllBelow(found, includeInactive);
        return found;
    }

    internal Component Add(Component component)
    {
        if (IsDestroyed)
            Log.Warning($"{component.GetType().Name} was added to '{Name}', which is destroyed.");
        // Set before Life is called, because Begin reads the node. On an inactive node the
        // component waits in the list until Life.Activate wakes and begins it.
        component.Node = this;
        _components.Add(component);
        TouchTree();
        if (!ActiveInTree)
            return component;
        Life.Wake(component);
        Life.Begin(component);
        return component;
    }

    internal void Forget(Component component)
    {
        // Only takes the component off the list; its hooks are run by Life.End, not from here.
        _components.Remove(component);
        TouchTree();
    }
}
