namespace Mirevo.Client.Framework;

/// <summary>Plays several states of a window's tweens and tells once when the last has arrived.</summary>
public class UIAnimationProxy(UILink link)
{
    int waitCmpCount;
    Action? callback;

    /// <summary>Tells states of this call from late ones of calls before.</summary>
    int cycle;

    /// <summary>States that have nothing to do answer while they are added; the others are still to come.</summary>
    bool isAdding;

    /// <summary>Begins anew: what still moves is no longer waited for.</summary>
    public void SetCalback(Action? callback)
    {
        cycle++;
        waitCmpCount = 0;
        this.callback = callback;
    }

    /// <param name="triggerName">Link of the trigger. One that the window lacks is passed over, as is an unknown state.</param>
    public void AddTweenTrigger(string triggerName, string state) => AddTweenTrigger(Find(triggerName), state);

    /// <inheritdoc cref="AddTweenTrigger(string, string)"/>
    public void AddTweenTrigger(string triggerName, string[] states)
    {
        foreach (var state in states)
            AddTweenTrigger(triggerName, state);
    }

    /// <param name="targets">What the state moves from now on.</param>
    /// <inheritdoc cref="AddTweenTrigger(string, string)"/>
    public void AddTweenTrigger(string triggerName, string state, Node?[] targets)
    {
        if (Find(triggerName) is not { } trigger)
            return;
        trigger.ResetStateTargets(state, targets);
        AddTweenTrigger(trigger, state);
    }

    public void AddTweenTrigger(DefTweenTrigger? trigger, string state)
    {
        if (trigger == null)
            return;
        var mine = cycle;
        waitCmpCount++;
        isAdding = true;
        try
        {
            if (!trigger.OnTriggerMT(state, () => OnCmp(mine)))
                waitCmpCount--;
        }
        finally
        {
            isAdding = false;
        }
    }

    /// <summary>All states have been added.</summary>
    public void Start()
    {
        if (waitCmpCount == 0)
            Tell();
    }

    /// <summary>Nothing will arrive any more: whoever waits goes on.</summary>
    public void End()
    {
        cycle++;
        Tell();
    }

    DefTweenTrigger? Find(string name) => link.Get(name)?.Get<DefTweenTrigger>();

    void OnCmp(int mine)
    {
        if (mine == cycle && --waitCmpCount == 0 && !isAdding)
            Tell();
    }

    void Tell()
    {
        var told = callback;
        callback = null;
        told?.Invoke();
    }
}
