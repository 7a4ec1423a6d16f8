namespace Mirevo.Engine;

/// <summary>Owns all running effects, moves them each frame and uses them again when they are over.</summary>
static class FxPlayer
{
    /// <summary>Below this many frames a second effects leave out their decoration.</summary>
    const float SlowRate = 15;

    static readonly List<FxInstance> _running = [];
    static readonly Dictionary<FxRecipe, Stack<FxInstance>> _idle = new(ReferenceEqualityComparer.Instance);
    static uint _seed;

    static FxPlayer() => Frame.On(FrameStep.Animators, Step);

    public static FxBatch Batch { get; } = new();

    /// <summary>How far the picture shakes now, in cells. The strongest effect decides.</summary>
    public static float Shake { get; private set; }

    public static int Running => _running.Count;

    public static FxInstance Start(FxLib lib, FxRecipe recipe, Vector3 place, Vector3 farEnd)
    {
        if (!_idle.TryGetValue(recipe, out var stack))
            _idle.Add(recipe, stack = new Stack<FxInstance>());
        if (!stack.TryPop(out var instance))
            instance = new FxInstance(new FxRun(lib, recipe, ++_seed));
        instance.IsPaused = false;
        instance.Run.Start(place, farEnd);
        _running.Add(instance);
        DrawList.World.Add(instance);
        return instance;
    }

    /// <summary>At once, with all that lives in it.</summary>
    public static void Drop(FxInstance instance)
    {
        if (!_running.Remove(instance))
            return;
        Retire(instance);
    }

    static void Step()
    {
        FxRun.IsSparing = Time.UnscaledDelta > 1 / SlowRate;
        Shake = 0;
        for (var i = _running.Count - 1; i >= 0; i--)
        {
            var instance = _running[i];
            instance.Owner?.Lead(instance);
            if (!instance.IsPaused)
                instance.Run.Step(Time.Delta);
            Shake = MathF.Max(Shake, instance.Run.Shake());
            instance.Body?.LayOver(instance.Run.BodyColor());
            if (!instance.Run.IsOver)
                continue;
            _running.RemoveAt(i);
            Retire(instance);
        }
    }

    static void Retire(FxInstance instance)
    {
        DrawList.World.Remove(instance);
        instance.Owner?.Forget(instance);
        (instance.Owner, instance.Body) = (null, null);
        _idle[instance.Run.Recipe].Push(instance);
    }
}
