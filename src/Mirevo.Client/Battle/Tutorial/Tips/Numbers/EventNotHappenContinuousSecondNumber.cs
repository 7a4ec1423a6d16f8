namespace Mirevo.Client.Battle;

/// <summary>Seconds since something has happened.</summary>
public class EventNotHappenContinuousSecondNumber : NumberBase
{
    const float LongAgo = -1_000_000;

    [Authored] EventListenerBase? _targetEvent;

    /// <inheritdoc cref="EventNotHappenContinuousRoundNumber._isMaxIntWhenNeverHappen"/>
    [Authored] bool _isMaxIntWhenNeverHappen = true;

    float _lastHappenTime;

    protected override int RawValue => (int)MathF.Floor((float)Time.Real - _lastHappenTime);

    public override void Initialize()
    {
        if (_targetEvent is null)
            return;
        _lastHappenTime = _isMaxIntWhenNeverHappen ? LongAgo : 0;
        _targetEvent.Listen(() => _lastHappenTime = (float)Time.Real);
    }

    public override void UnInitialize() => _targetEvent?.Stop();
}
