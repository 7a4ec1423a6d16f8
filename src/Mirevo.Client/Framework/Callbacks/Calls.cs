using System.Reflection;

namespace Mirevo.Client.Framework;

static class Calls
{
    /// <summary>What the method throws reaches the caller as it is.</summary>
    public static object? With(Delegate method, object?[] args) =>
        method.Method.Invoke(method.Target, BindingFlags.DoNotWrapExceptions, binder: null, args, culture: null);
}
