namespace Mirevo.Engine;

public readonly partial record struct Tween
{
    // Anything that can be read and set. Name the object behind it with SetTarget, if it may end before the tween.
    public static Tween To(Func<float> get, Action<float> set, float end, float duration) => Lead(get, set, end, duration);
    public static Tween To(Func<int> get, Action<int> set, int end, float duration) => Lead(get, set, end, duration);
    public static Tween To(Func<Vector2> get, Action<Vector2> set, Vector2 end, float duration) => Lead(get, set, end, duration);
    public static Tween To(Func<Vector3> get, Action<Vector3> set, Vector3 end, float duration) => Lead(get, set, end, duration);
    public static Tween To(Func<Color> get, Action<Color> set, Color end, float duration) => Lead(get, set, end, duration);

    static Tween Lead<T>(Func<T> get, Action<T> set, T end, float duration) where T : struct => ValueRun<T>.Start(
        null, get, static get => ((Func<T>)get)(), set, static (set, value) => ((Action<T>)set)(value), end, duration);

    /// <summary>A property of an object; the two functions must not capture anything.</summary>
    static Tween Lead<TTarget, T>(TTarget target, Func<object, T> get, Action<object, T> set, T end, float duration)
        where TTarget : EngineObject where T : struct
        => ValueRun<T>.Start(target, target, get, target, set, end, duration);
}
