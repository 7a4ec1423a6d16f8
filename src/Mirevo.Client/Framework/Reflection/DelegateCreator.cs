using System.Linq.Expressions;
using System.Reflection;

namespace Mirevo.Client.Framework;

/// <summary>
/// Creates a delegate for a method by its name. For instance methods, the first argument is the target.
/// </summary>
public static class DelegateCreator
{
    const int MaxArguments = 8;

    public delegate void Action();
    public delegate void Action1(object? a1);
    public delegate void Action2(object? a1, object? a2);
    public delegate void Action3(object? a1, object? a2, object? a3);
    public delegate void Action4(object? a1, object? a2, object? a3, object? a4);
    public delegate void Action5(object? a1, object? a2, object? a3, object? a4, object? a5);
    public delegate void Action6(object? a1, object? a2, object? a3, object? a4, object? a5, object? a6);
    public delegate void Action7(object? a1, object? a2, object? a3, object? a4, object? a5, object? a6, object? a7);
    public delegate void Action8(object? a1, object? a2, object? a3, object? a4, object? a5, object? a6, object? a7, object? a8);

    public delegate object? Func();
    public delegate object? Func1(object? a1);
    public delegate object? Func2(object? a1, object? a2);
    public delegate object? Func3(object? a1, object? a2, object? a3);
    public delegate object? Func4(object? a1, object? a2, object? a3, object? a4);
    public delegate object? Func5(object? a1, object? a2, object? a3, object? a4, object? a5);
    public delegate object? Func6(object? a1, object? a2, object? a3, object? a4, object? a5, object? a6);
    public delegate object? Func7(object? a1, object? a2, object? a3, object? a4, object? a5, object? a6, object? a7);
    public delegate object? Func8(object? a1, object? a2, object? a3, object? a4, object? a5, object? a6, object? a7, object? a8);

    static readonly Type[] _actions =
    [
        typeof(Action), typeof(Action1), typeof(Action2), typeof(Action3), typeof(Action4), typeof(Action5),
        typeof(Action6), typeof(Action7), typeof(Action8),
    ];

    static readonly Type[] _funcs =
    [
        typeof(Func), typeof(Func1), typeof(Func2), typeof(Func3), typeof(Func4), typeof(Func5), typeof(Func6),
        typeof(Func7), typeof(Func8),
    ];

    /// <returns>One of the action types above. Null if there is no matching public method or it has too many parameters.</returns>
    [MethodInvoke("*")]
    public static Delegate? CreateActionDelegate(Type classType, string methodName, bool isStatic, params Type[] paramTypes) =>
        Find(classType, methodName, isStatic, paramTypes) is { } method ? Make(_actions, method, returns: false) : null;

    /// <returns>One of the function types above. Null if there is no matching public method or it has too many parameters.</returns>
    [MethodInvoke("*")]
    public static Delegate? CreateFuncDelegate(Type classType, string methodName, bool isStatic, params Type[] paramTypes) =>
        Find(classType, methodName, isStatic, paramTypes) is { } method ? Make(_funcs, method, returns: true) : null;

    static MethodInfo? Find(Type classType, string methodName, bool isStatic, Type[] paramTypes)
    {
        if (paramTypes.Length > (isStatic ? MaxArguments : MaxArguments - 1))
            return null;
        var kind = isStatic ? BindingFlags.Static : BindingFlags.Instance;
        return classType.GetMethod(methodName, BindingFlags.Public | kind, paramTypes);
    }

    static Delegate Make(Type[] shapes, MethodInfo method, bool returns)
    {
        if (returns != (method.ReturnType != typeof(void)))
            throw new ArgumentException($"{method} {(returns ? "returns nothing" : "returns a value")}.", nameof(method));

        var types = method.GetParameters().Select(parameter => parameter.ParameterType);
        if (!method.IsStatic)
            types = types.Prepend(method.DeclaringType!);
        var arguments = types.Select(_ => Expression.Parameter(typeof(object))).ToArray();
        var values = arguments.Zip(types, Expression.Convert).ToArray();
        Expression call = method.IsStatic ? Expression.Call(method, values) : Expression.Call(values[0], method, values[1..]);
        if (returns)
            call = Expression.Convert(call, typeof(object));
        return Expression.Lambda(shapes[arguments.Length], call, arguments).Compile();
    }
}
