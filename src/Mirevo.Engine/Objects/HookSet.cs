/*
 * Caches what reflection says about a component's exact runtime class, so that Life.Begin can read
 * from it which per-frame lists the component joins and with which order number.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Mirevo.Engine;

/// <summary>Which per-frame hooks a class overrides, found once per class: the others never cost a call.</summary>
sealed class HookSet
{
    static readonly ConcurrentDictionary<Type, HookSet> _known = new();

    HookSet(Type type)
    {
        Update = Overrides(type, "HookUpdate");
        LateUpdate = Overrides(type, "HookLateUpdate");
        BeforeDraw = Overrides(type, "HookBeforeDraw");
        Order = type.GetCustomAttribute<OrderAttribute>(inherit: true)?.Value ?? 0;
    }

    public bool Update { get; }
    public bool LateUpdate { get; }
    public bool BeforeDraw { get; }
    public int Order { get; }

    public static HookSet Of(Component component) => _known.GetOrAdd(component.GetType(), static type => new HookSet(type));

    /// <summary>
    /// Reflection returns the most derived version, so an override declared at any level below
    /// Component counts. The name must exist there, or the null dereference throws.
    /// </summary>
    static bool Overrides(Type type, string hook)
        => type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public)!.DeclaringType != typeof(Component);
}
