/*
 * Helpers for references, guarded callbacks, combined predicates and lists. The TryCatch overloads
 * with arguments pack them into a closure and end in the one without, where exceptions go to
 * LogHandler. CheckAll and CheckAny ask each predicate separately, because calling a combined
 * delegate returns only the last result.
 */
namespace Mirevo.Client.Framework;

public static partial class Utility
{
    public static bool RefEquals(object? obj, object? other) => ReferenceEquals(obj, other);

    /// <summary>Destroyed engine objects don't count as null here.</summary>
    public static bool IsNull(object? obj) => obj is null;

    public static bool IsNotNull(object? obj) => obj is not null;

    public static void Swap<T>(ref T t1, ref T t2) => (t1, t2) = (t2, t1);

    /// <summary>Logs exceptions instead of throwing them.</summary>
    public static void TryCatch(Action? action)
    {
        try
        {
            // If several methods are combined in the action, the first exception keeps the later
            // ones from running.
            action?.Invoke();
        }
        catch (Exception exception)
        {
            LogHandler.Instance.AddException(exception);
        }
    }

    /// <summary>
    /// A null action must stay null here: wrapped in a closure, it would get past the null check
    /// and log an exception on each call.
    /// </summary>
    public static void TryCatch<T>(Action<T>? action, T arg) => TryCatch(action == null ? null : () => action(arg));

    public static void TryCatch<T1, T2>(Action<T1, T2>? action, T1 arg1, T2 arg2) =>
        TryCatch(action == null ? null : () => action(arg1, arg2));

    public static void TryCatch<T1, T2, T3>(Action<T1, T2, T3>? action, T1 arg1, T2 arg2, T3 arg3) =>
        TryCatch(action == null ? null : () => action(arg1, arg2, arg3));

    public static void TryCatch<T1, T2, T3, T4>(Action<T1, T2, T3, T4>? action, T1 arg1, T2 arg2, T3 arg3, T4 arg4) =>
        TryCatch(action == null ? null : () => action(arg1, arg2, arg3, arg4));

    /// <summary>Whether all predicates combined in the filter return true.</summary>
    public static bool CheckAll<T>(Predicate<T>? filter, T param)
    {
        foreach (var predicate in Delegate.EnumerateInvocationList(filter))
            if (!predicate(param))
                return false;
        // A null filter has no predicates, so it accepts everything.
        return true;
    }

    /// <summary>Whether any predicate combined in the filter returns true.</summary>
    public static bool CheckAny<T>(Predicate<T>? filter, T param)
    {
        foreach (var predicate in Delegate.EnumerateInvocationList(filter))
            if (predicate(param))
                return true;
        // Unlike in CheckAll, a null filter gives false here.
        return false;
    }

    /// <summary>Whether both lists contain the same objects in the same order.</summary>
    public static bool SequenceEqual<T>(IReadOnlyList<T> list1, IReadOnlyList<T> list2) where T : class
    {
        if (list1.Count != list2.Count)
            return false;
        // Compares references, so equal but separate objects count as different.
        for (var i = 0; i < list1.Count; i++)
            if (!ReferenceEquals(list1[i], list2[i]))
                return false;
        return true;
    }
}
