namespace Mirevo.Engine;

/// <summary>Components that want one per-frame hook, by order of their class and then of registration. May grow while it runs.</summary>
/// <param name="mark">Bit that tells whether a component stands in this list.</param>
sealed class HookList(Action<Component> hook, string name, int mark)
{
    readonly List<(int Order, Component Component)> _members = [];
    int _at;

    public void Add(Component component, int order)
    {
        if ((component.State.Lists & mark) != 0)
            return;
        component.State.Lists |= mark;
        var index = _members.Count;
        while (index > 0 && _members[index - 1].Order > order)
            index--;
        _members.Insert(index, (order, component));
        if (index <= _at)
            _at++; // the one whose turn it is moved up
    }

    /// <param name="fromNextFrame">Leaves out what woke in this frame.</param>
    public void Run(bool fromNextFrame)
    {
        var sleeping = 0;
        for (_at = 0; _at < _members.Count; _at++)
        {
            var component = _members[_at].Component;
            var state = component.State;
            if (!state.Running)
                sleeping++;
            else if (state.Started && !(fromNextFrame && state.WokenIn == Time.Frame))
                Life.Call(component, hook, name);
        }
        _at = -1;
        if (sleeping > 0)
            _members.RemoveAll(Leaves);
    }

    /// <summary>
    /// Those asleep leave the list here, not when they fall asleep: hiding a window would search it once for every control.
    /// </summary>
    bool Leaves((int Order, Component Component) member)
    {
        var state = member.Component.State;
        if (state.Running)
            return false;
        state.Lists &= ~mark;
        return true;
    }
}
