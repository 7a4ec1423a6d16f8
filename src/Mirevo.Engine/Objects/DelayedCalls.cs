namespace Mirevo.Engine;

/// <summary>What components do after a time of the game. It goes on while the component sleeps.</summary>
static class DelayedCalls
{
    sealed class Call(Component component, Action action)
    {
        public readonly Component Component = component;
        public readonly Action Action = action;
        public double Time;
        public float Interval;
        public bool IsOver;
    }

    static readonly List<Call> _calls = [];

    public static void Add(Component component, Action action, float delay, float interval)
    {
        if (!component.IsDestroyed)
            _calls.Add(new Call(component, action) { Time = Time.Now + delay, Interval = interval });
    }

    public static void Cancel(Component component, Action? action)
    {
        foreach (var call in _calls)
            if (ReferenceEquals(call.Component, component) && (action == null || call.Action == action))
                call.IsOver = true;
    }

    public static void Run()
    {
        if (_calls.Count == 0)
            return;
        var count = _calls.Count;
        for (var i = 0; i < count; i++)
        {
            var call = _calls[i];
            if (call.IsOver || call.Time > Time.Now)
                continue;
            if (call.Interval > 0)
                call.Time += call.Interval;
            else
                call.IsOver = true;
            try { call.Action(); }
            catch (Exception exception)
            {
                Log.Exception(exception, $"{call.Component.GetType().Name}.{call.Action.Method.Name}, called later");
            }
        }
        _calls.RemoveAll(static call => call.IsOver);
    }
}
