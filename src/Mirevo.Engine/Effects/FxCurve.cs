namespace Mirevo.Engine;

/// <summary>A value over a life from 0 to 1, worked out beforehand so that reading costs nothing.</summary>
public readonly struct FxCurve
{
    const int Steps = 32;

    readonly float[] _values = new float[Steps + 2]; // one more, so that the end needs no test

    public FxCurve(Func<float, float> value)
    {
        for (var i = 0; i < _values.Length; i++)
            _values[i] = value(Math.Min(1f, i / (float)Steps));
    }

    public FxCurve(float value) => Array.Fill(_values, value);

    public FxCurve((float Time, float Value)[] keys) : this(time => EasedKeys.At(keys, time)) { }

    public float At(float share)
    {
        var place = Math.Clamp(share, 0, 1) * Steps;
        var index = (int)place;
        return _values[index] + (_values[index + 1] - _values[index]) * (place - index);
    }
}
