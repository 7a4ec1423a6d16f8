using System.Reflection;

namespace Mirevo.Client.Framework;

static class Calls
{
    /// <summary>Exceptions of the method are passed on unwrapped.</summary>
    public static object? With(Delegate method, object?[] args) =>
        method.Method.Invoke(method.Target, BindingFlags.DoNotWrapExceptions, binder: null, args, culture: null);
}
