/*
 * Adds and removes pointer listeners through the PointerTrigger of a node. The overloads for nodes
 * and components look up the trigger and pass it on to the methods that take one. Adding creates a
 * missing trigger, while removing and clearing do nothing without one.
 */
namespace Mirevo.Client.UI;

/// <summary>Listens to pointer events of objects without their own handler.</summary>
public static class EventTriggerUtility
{
    public static void AddHandler(PointerTrigger? trigger, PointerKind kind, Action<PointerEvent?>? handler)
    {
        // A null handler is skipped here, but the overloads for nodes have already created the
        // trigger by then.
        if (trigger != null && handler is not null)
            trigger.On(kind).Add(handler);
    }

    public static void RemoveHandler(PointerTrigger? trigger, PointerKind kind, Action<PointerEvent?> handler)
    {
        if (trigger != null && trigger.Takes(kind))
            trigger.On(kind).Remove(handler);
    }

    /// <summary>Keeps the listeners from the template.</summary>
    public static void ClearHandler(PointerTrigger? trigger, PointerKind kind)
    {
        // Removes the listeners of this kind only; those of other kinds stay.
        if (trigger != null && trigger.Takes(kind))
            trigger.On(kind).RemoveAll();
    }

    public static void AddEventTriggerHandler(Node node, PointerKind kind, Action<PointerEvent?> handler) =>
        AddHandler(node.GetOrAdd<PointerTrigger>(), kind, handler);

    public static void AddEventTriggerHandler(Component component, PointerKind kind, Action<PointerEvent?> handler) =>
        AddEventTriggerHandler(component.Node, kind, handler);

    /// <summary>
    /// Get instead of GetOrAdd: a node without a trigger yields null, which RemoveHandler ignores.
    /// </summary>
    public static void RemoveEventTriggerHandler(Node node, PointerKind kind, Action<PointerEvent?> handler) =>
        RemoveHandler(node.Get<PointerTrigger>(), kind, handler);

    public static void RemoveEventTriggerHandler(Component component, PointerKind kind, Action<PointerEvent?> handler) =>
        RemoveEventTriggerHandler(component.Node, kind, handler);

    public static void ClearEventTriggerHandler(Component component, PointerKind kind) =>
        ClearHandler(component.Get<PointerTrigger>(), kind);
}
