namespace Mirevo.Client.Framework;

/// <summary>Where a class keeps its only object. All kinds of singletons have one.</summary>
/// <param name="create">The class's own method, called when the object is first needed.</param>
/// <param name="end">Ends the object.</param>
sealed class SingletonSlot<T>(Action create, Action end) where T : class
{
    readonly bool _isMadeWhenNeeded = AutoCreateSingletonAttribute.Check<T>() || typeof(T).IsAssignableTo(typeof(IPlayerData));

    public T? Value { get; private set; }

    /// <returns>
    /// Null if the class couldn't make it, or neither keeps data of a player nor has an <see cref="AutoCreateSingletonAttribute"/>.
    /// </returns>
    public T Create()
    {
        if (_isMadeWhenNeeded)
            create();
        return Value!;
    }

    public void Fill(T value)
    {
        Value = value;
        Singletons.Add(end);
    }

    public void Clear()
    {
        Value = null;
        Singletons.Remove(end);
    }
}
