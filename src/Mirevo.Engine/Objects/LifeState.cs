namespace Mirevo.Engine;

/// <summary>How far a component has come.</summary>
sealed class LifeState
{
    public bool Woken, Running, Enabling, Starting, Started, Ended;

    /// <summary>One bit for each <see cref="HookList"/> it stands in.</summary>
    public int Lists;

    /// <summary>Frame in which it woke: its first update comes in the next one.</summary>
    public int WokenIn;

    List<Action>? endsWithActivity, endsWithLife;

    public void AtEnd(Action end)
    {
        if (Ended || Enabling && !Running)
            Call(end); // a late answer, or a hook that closed its own window
        else
            (Running && !Starting ? endsWithActivity ??= [] : endsWithLife ??= []).Add(end);
    }

    public void EndActivity() => Run(ref endsWithActivity);

    public void EndLife() => Run(ref endsWithLife);

    static void Run(ref List<Action>? ends)
    {
        if (ends is not { } all)
            return; // nearly always, whenever a row of a list is hidden
        ends = null;
        foreach (var end in all)
            Call(end);
    }

    static void Call(Action end)
    {
        try { end(); }
        catch (Exception exception) { Log.Exception(exception, $"end of what {end.Method.DeclaringType?.Name} began"); }
    }
}
