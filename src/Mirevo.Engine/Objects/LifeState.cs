namespace Mirevo.Engine;

/// <summary>How far a component has come.</summary>
sealed class LifeState
{
    public bool Woken, Running, Enabling, Starting, Started, Ended;

    /// <summary>One bit for each <see cref="HookList"/> it stands in.</summary>
    public int Lists;

    /// <summary>Frame in which it woke: its first update comes in the next one.</summary>
    public int WokenIn;

    /// <summary>What ends with the component's activity, and with itself.</summary>
    public Ends Activity, Life;

    public void AtEnd(Action end)
    {
        if (Ended || Enabling && !Running)
            Ends.Run(end); // a late answer, or a hook that closed its own window
        else if (Running && !Starting)
            Activity.Add(end);
        else
            Life.Add(end);
    }

    public void AtDestroy(Action end)
    {
        if (Ended)
            Ends.Run(end);
        else
            Life.Add(end);
    }
}
