namespace Mirevo.Client.Framework;

/// <summary>A stored call that returns a value, or the default value if there is nothing to call.</summary>
public abstract class SerializableCallbackBase<TReturn> : SerializableCallbackBase
{
    protected override Type Shape(Type[] parameters) => System.Linq.Expressions.Expression.GetFuncType([.. parameters, typeof(TReturn)]);

    /// <summary>Calls with the stored values.</summary>
    private protected TReturn InvokeStored(Delegate method) => (TReturn)Calls.With(method, Args)!;
}

public abstract class SerializableCallback<TReturn> : SerializableCallbackBase<TReturn>
{
    protected override Type[] Parameters => [];

    public TReturn? Invoke() => Bound switch
    {
        null => default,
        Func<TReturn> method => method(),
        var method => InvokeStored(method),
    };
}

public abstract class SerializableCallback<T0, TReturn> : SerializableCallbackBase<TReturn>
{
    protected override Type[] Parameters => [typeof(T0)];

    public TReturn? Invoke(T0 arg0) => Bound switch
    {
        null => default,
        Func<T0, TReturn> method when _dynamic => method(arg0),
        var method => InvokeStored(method),
    };
}

public abstract class SerializableCallback<T0, T1, TReturn> : SerializableCallbackBase<TReturn>
{
    protected override Type[] Parameters => [typeof(T0), typeof(T1)];

    public TReturn? Invoke(T0 arg0, T1 arg1) => Bound switch
    {
        null => default,
        Func<T0, T1, TReturn> method when _dynamic => method(arg0, arg1),
        var method => InvokeStored(method),
    };
}

public abstract class SerializableCallback<T0, T1, T2, TReturn> : SerializableCallbackBase<TReturn>
{
    protected override Type[] Parameters => [typeof(T0), typeof(T1), typeof(T2)];

    public TReturn? Invoke(T0 arg0, T1 arg1, T2 arg2) => Bound switch
    {
        null => default,
        Func<T0, T1, T2, TReturn> method when _dynamic => method(arg0, arg1, arg2),
        var method => InvokeStored(method),
    };
}

public abstract class SerializableCallback<T0, T1, T2, T3, TReturn> : SerializableCallbackBase<TReturn>
{
    protected override Type[] Parameters => [typeof(T0), typeof(T1), typeof(T2), typeof(T3)];

    public TReturn? Invoke(T0 arg0, T1 arg1, T2 arg2, T3 arg3) => Bound switch
    {
        null => default,
        Func<T0, T1, T2, T3, TReturn> method when _dynamic => method(arg0, arg1, arg2, arg3),
        var method => InvokeStored(method),
    };
}
