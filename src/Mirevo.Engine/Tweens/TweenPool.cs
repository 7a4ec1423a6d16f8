namespace Mirevo.Engine;

/// <summary>Ended tweens that wait for their next use.</summary>
static class TweenPool<T> where T : TweenRun, new()
{
    static readonly Stack<T> spares = new();

    public static T Take() => spares.TryPop(out var spare) ? spare : new T();

    public static void Return(T run) => spares.Push(run);
}
