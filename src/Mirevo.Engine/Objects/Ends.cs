namespace Mirevo.Engine;

/// <summary>What an object has begun and must end with it.</summary>
public struct Ends
{
    List<Action>? _all;

    public void Add(Action end) => (_all ??= []).Add(end);

    /// <summary>In the order in which it began. Whatever fails keeps nothing else from ending.</summary>
    public void Run()
    {
        if (_all is not { } ends)
            return; // nearly always, whenever a row of a list is hidden
        _all = null;
        foreach (var end in ends)
            Run(end);
    }

    internal static void Run(Action end)
    {
        try { end(); }
        catch (Exception exception) { Log.Exception(exception, $"end of what {end.Method.DeclaringType?.Name} began"); }
    }
}
