using System.Collections.Concurrent;
using System.Reflection;

namespace Mirevo.Engine;

/// <summary>Calls of components' own methods by name, after a time of the game. They go on while the component sleeps.</summary>
static class DelayedCalls
{
    sealed class Call(Component component, string method, Action action)
    {
        public readonly Component Component = component;
        public readonly string Method = method;
        public readonly Action Action = action;
        public double Time;
        public float Interval;
        public bool IsOver;
    }

    static readonly ConcurrentDictionary<(Type, string), MethodInfo?> methods = new();
    static readonly List<Call> calls = [];

    public static void Add(Component component, string method, float delay, float interval)
    {
        if (component.IsDestroyed)
            return;
        if (methods.GetOrAdd((component.GetType(), method), static key => Find(key.Item1, key.Item2)) is not { } found)
        {
            Log.Error($"{component.GetType().Name} has no method '{method}' without arguments to call later.");
            return;
        }
        calls.Add(new Call(component, method, found.CreateDelegate<Action>(component)) { Time = Time.Now + delay, Interval = interval });
    }

    public static void Cancel(Component component, string? method)
    {
        foreach (var call in calls)
            if (Matches(call, component, method))
                call.IsOver = true;
    }

    public static void Run()
    {
        if (calls.Count == 0)
            return;
        var count = calls.Count;
        for (var i = 0; i < count; i++)
        {
            var call = calls[i];
            if (call.IsOver || call.Time > Time.Now)
                continue;
            if (call.Interval > 0)
                call.Time += call.Interval;
            else
                call.IsOver = true;
            try { call.Action(); }
            catch (Exception exception) { Log.Exception(exception, $"{call.Component.GetType().Name}.{call.Method}, called later"); }
        }
        calls.RemoveAll(static call => call.IsOver);
    }

    static bool Matches(Call call, Component component, string? method)
        => ReferenceEquals(call.Component, component) && (method == null || call.Method == method);

    static MethodInfo? Find(Type type, string name)
    {
        for (var level = type; level != null && level != typeof(Component); level = level.BaseType)
        {
            var found =
                level.GetMethod(name, BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly, []);
            if (found is { ReturnType: var result } && result == typeof(void))
                return found;
        }
        return null;
    }
}
