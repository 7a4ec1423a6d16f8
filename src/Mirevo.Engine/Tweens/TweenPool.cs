namespace Mirevo.Engine;

/// <summary>Ended tweens that wait for their next use.</summary>
static class TweenPool<T> where T : TweenRun, new()
{
    static readonly Stack<T> _spares = new();

    public static T Take() => _spares.TryPop(out var spare) ? spare : new T();

    public static void Return(T run) => _spares.Push(run);
}
