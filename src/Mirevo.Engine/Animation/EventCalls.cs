/*
 * Turns the events of a clip into method calls on the components of a node as the clip's time
 * moves on. Fire picks the events that lie in the stretch just passed, round by round, and Call
 * hands each one to those components that have a fitting method. Find searches for that method by
 * reflection and keeps the answer in _methods, a null one too, so that a type is searched once per
 * name.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;

namespace Mirevo.Engine;

/// <summary>Makes the calls that clips ask for.</summary>
static class EventCalls
{
    static readonly ConcurrentDictionary<(Type, string), MethodInfo?> _methods = new();

    /// <summary>All that lie in a stretch of time, each once for every time it was passed.</summary>
    /// <param name="from">In lengths of the clip, exclusive unless it is the very start.</param>
    public static void Fire(Node node, Clip clip, double from, double to)
    {
        if (clip.Events.Length == 0 || clip.Length <= 0 || to <= from)
            return;
        var lastRound = clip.Loops ? (int)Math.Floor(to) : 0;
        for (var round = clip.Loops ? (int)Math.Floor(from) : 0; round <= lastRound; round++)
        {
            foreach (var call in clip.Events)
            {
                // With a length of 2, a call at 0.5 is due at 0.25 in round 0 and at 1.25 in round
                // 1.
                var at = round + (double)call.Time / clip.Length;
                // An event on the seam of two stretches belongs to the earlier one: 1.25 fires in
                // 1 to 1.25, not in 1.25 to 1.5. At 0 nothing came earlier, so there the start
                // counts too.
                if (at > to || at < from || at == from && from > 0)
                    continue;
                Call(node, call);
                // The method just called may have destroyed or hidden the node; the remaining
                // events are then dropped.
                if (node.IsDestroyed || !node.ActiveInTree)
                    return;
            }
        }
    }

    public static bool IsAnswered(Type component, string method) => Find(component, method) != null;

    static void Call(Node node, in ClipEvent call)
    {
        foreach (var component in new SteadyWalk<Component>(node.Components))
        {
            if (component.IsLeaving || Find(component.GetType(), call.Method) is not { } method)
                continue;
            try
            {
                method.Invoke(component, ArgumentsOf(method, call.Argument));
            }
            catch (Exception exception)
            {
                Log.Exception((exception as TargetInvocationException)?.InnerException ?? exception,
                    $"{component.GetType().Name}.{call.Method}, called by a clip");
            }
        }
    }

    static object[]? ArgumentsOf(MethodInfo method, string text)
    {
        if (method.GetParameters() is not [var parameter])
            return null;
        if (parameter.ParameterType == typeof(string))
            return [text];
        // Text that is no number leaves 0, and an int parameter loses the fraction: "2.7" arrives
        // as 2.
        _ = float.TryParse(text, CultureInfo.InvariantCulture, out var number);
        return [parameter.ParameterType == typeof(float) ? number : (int)number];
    }

    static MethodInfo? Find(Type type, string name) => _methods.GetOrAdd((type, name), static key =>
    {
        // Goes level by level because reflection on a derived type leaves out the private methods
        // of its bases. The most derived fit wins.
        for (var level = key.Item1; level != null && level != typeof(Component); level = level.BaseType)
        {
            const BindingFlags Own = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;
            foreach (var method in level.GetMethods(Own))
                if (method.Name == key.Item2 && Takes(method.GetParameters()))
                    return method;
        }
        return null;
    });

    static bool Takes(ParameterInfo[] parameters)
        => parameters.Length == 0
        || parameters is [{ ParameterType: var type }] && (type == typeof(string) || type == typeof(float) || type == typeof(int));
}
