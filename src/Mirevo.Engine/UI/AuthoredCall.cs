/*
 * Calls a component's method by the name that a template stores, through reflection. Run looks the
 * method up with Find, keeps the result for the target's runtime type and name, and has Read turn
 * a written argument into the parameter's type. A missing method or an exception from the call is
 * logged and not passed on to the caller.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;

namespace Mirevo.Engine;

/// <summary>
/// A call that a template stores with an event: method of a component, with a fixed argument, the event's own value, or none.
/// </summary>
[Authored]
public sealed class AuthoredCall
{
    /// <summary>
    /// Failed lookups are kept too, as null, so later runs log the error again without another
    /// search.
    /// </summary>
    static readonly ConcurrentDictionary<(Type, string), MethodInfo?> _methods = new();

    public Component? Target;
    public string Method = "";

    /// <summary>As written in the template; none passes on the value of the event.</summary>
    public string? Argument;

    public void Run(object? value)
    {
        if (Target == null)
            return;
        var method = _methods.GetOrAdd((Target.GetType(), Method), static key => Find(key.Item1, key.Item2));
        if (method == null)
        {
            Log.Error(
                $"{Target.GetType().Name} of '{Target.Node.Path}' has no method '{Method}' with at most one argument, which its template calls.");
            return;
        }
        try
        {
            var parameters = method.GetParameters();
            // With Argument "3" and an int parameter the method gets 3.
            method.Invoke(Target, parameters.Length == 0 ? null : [Argument == null ? value : Read(Argument, parameters[0].ParameterType)]);
        }
        catch (Exception exception)
        {
            // Invoke wraps what the method throws, so the inner exception is logged.
            Log.Exception(exception is TargetInvocationException { InnerException: { } inner } ? inner : exception,
                $"{Target.GetType().Name}.{Method} of '{Target.Node?.Path}'");
        }
    }

    static MethodInfo? Find(Type type, string name)
    {
        // Goes up one class at a time, because reflection on a derived type leaves out the private
        // methods of its bases.
        for (var at = type; at != null; at = at.BaseType)
            foreach (var method in at.GetMethods(BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic
                | BindingFlags.DeclaredOnly))
                if (method.Name == name && method.GetParameters().Length <= 1)
                    return method;
        return null;
    }

    static object? Read(string text, Type type)
        => type.IsEnum ? Enum.Parse(type, text) : Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
}
