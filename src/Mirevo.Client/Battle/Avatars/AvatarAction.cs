namespace Mirevo.Client.Battle;

/// <summary>Takes an avatar through one action. Its steps return the milliseconds until the next one.</summary>
sealed class AvatarAction
{
    IEnumerator<int>? _steps;
    float _wait;

    /// <summary>Replaces the one that is going on, which may do so itself.</summary>
    public void Start(IEnumerator<int> steps) => (_steps, _wait) = (steps, 0);

    /// <param name="elapsed">Milliseconds. What a step takes too long is taken off the next one.</param>
    /// <returns>False if there is nothing to do.</returns>
    public bool Advance(float elapsed)
    {
        if (_steps is not { } steps)
            return false;
        _wait -= elapsed;
        if (_wait > 0)
            return true;
        if (steps.MoveNext())
        {
            if (ReferenceEquals(steps, _steps))
                _wait += steps.Current;
            return true;
        }
        if (ReferenceEquals(steps, _steps))
            (_steps, _wait) = (null, 0);
        return _steps != null;
    }
}
