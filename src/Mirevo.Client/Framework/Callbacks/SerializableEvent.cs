namespace Mirevo.Client.Framework;

/// <summary>A stored call of an object's method without a result. Does nothing if the target was destroyed.</summary>
public abstract class SerializableEventBase : SerializableCallbackBase
{
    private protected override bool AllowsStatic => false;

    protected override Type Shape(Type[] parameters) => System.Linq.Expressions.Expression.GetActionType(parameters);

    /// <summary>Null if the target has been destroyed.</summary>
    private protected Delegate? Living => _target == null ? null : Bound;
}

public class SerializableEvent : SerializableEventBase
{
    protected override Type[] Parameters => [];

    public void Invoke()
    {
        if (Living is Action method)
            method();
        else if (Living is { } stored)
            Calls.With(stored, Args);
    }
}

public abstract class SerializableEvent<T0> : SerializableEventBase
{
    protected override Type[] Parameters => [typeof(T0)];

    public void Invoke(T0 arg0)
    {
        if (_dynamic)
            ((Action<T0>?)Living)?.Invoke(arg0);
        else if (Living is { } stored)
            Calls.With(stored, Args);
    }
}

public abstract class SerializableEvent<T0, T1> : SerializableEventBase
{
    protected override Type[] Parameters => [typeof(T0), typeof(T1)];

    public void Invoke(T0 arg0, T1 arg1)
    {
        if (_dynamic)
            ((Action<T0, T1>?)Living)?.Invoke(arg0, arg1);
        else if (Living is { } stored)
            Calls.With(stored, Args);
    }
}

public abstract class SerializableEvent<T0, T1, T2> : SerializableEventBase
{
    protected override Type[] Parameters => [typeof(T0), typeof(T1), typeof(T2)];

    public void Invoke(T0 arg0, T1 arg1, T2 arg2)
    {
        if (_dynamic)
            ((Action<T0, T1, T2>?)Living)?.Invoke(arg0, arg1, arg2);
        else if (Living is { } stored)
            Calls.With(stored, Args);
    }
}

public abstract class SerializableEvent<T0, T1, T2, T3> : SerializableEventBase
{
    protected override Type[] Parameters => [typeof(T0), typeof(T1), typeof(T2), typeof(T3)];

    public void Invoke(T0 arg0, T1 arg1, T2 arg2, T3 arg3)
    {
        if (_dynamic)
            ((Action<T0, T1, T2, T3>?)Living)?.Invoke(arg0, arg1, arg2, arg3);
        else if (Living is { } stored)
            Calls.With(stored, Args);
    }
}
