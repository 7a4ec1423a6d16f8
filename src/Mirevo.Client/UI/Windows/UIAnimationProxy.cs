namespace Mirevo.Client.UI;

/// <summary>Plays several tweens of a window and calls back once when the last has finished.</summary>
public class UIAnimationProxy(UILink link)
{
    int _waitCmpCount;
    Action? _callback;

    /// <summary>Separates tweens of this call from late ones of earlier calls.</summary>
    int _cycle;

    /// <summary>Tweens with nothing to do finish while others are still being added.</summary>
    bool _isAdding;

    /// <summary>Starts over. Running tweens are no longer waited for.</summary>
    public void SetCalback(Action? callback)
    {
        _cycle++;
        _waitCmpCount = 0;
        _callback = callback;
    }

    /// <param name="triggerName">Link name of the trigger. Missing triggers and unknown states are ignored.</param>
    public void AddTweenTrigger(string triggerName, string state) => AddTweenTrigger(Find(triggerName), state);

    /// <inheritdoc cref="AddTweenTrigger(string, string)"/>
    public void AddTweenTrigger(string triggerName, string[] states)
    {
        foreach (var state in states)
            AddTweenTrigger(triggerName, state);
    }

    /// <param name="targets">The new targets of the state.</param>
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
        var mine = _cycle;
        _waitCmpCount++;
        _isAdding = true;
        try
        {
            if (!trigger.OnTriggerMT(state, () => OnCmp(mine)))
                _waitCmpCount--;
        }
        finally
        {
            _isAdding = false;
        }
    }

    /// <summary>Call this after adding all states.</summary>
    public void Start()
    {
        if (_waitCmpCount == 0)
            Tell();
    }

    /// <summary>Stops waiting and calls the callback.</summary>
    public void End()
    {
        _cycle++;
        Tell();
    }

    DefTweenTrigger? Find(string name) => link.Get(name)?.Get<DefTweenTrigger>();

    void OnCmp(int mine)
    {
        if (mine == _cycle && --_waitCmpCount == 0 && !_isAdding)
            Tell();
    }

    void Tell()
    {
        var told = _callback;
        _callback = null;
        told?.Invoke();
    }
}
