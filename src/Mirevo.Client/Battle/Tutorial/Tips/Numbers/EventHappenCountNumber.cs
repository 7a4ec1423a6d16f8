namespace Mirevo.Client.Battle;

/// <summary>How often something has happened, in this match or in this round.</summary>
public class EventHappenCountNumber : NumberBase
{
    [Authored] EventListenerBase? _targetEvent;
    [Authored] bool _checkPerRound;

    readonly RoundStartListener _roundStartListener = new();
    int _happenedCount;

    protected override int RawValue => _happenedCount;

    public override void Initialize()
    {
        _targetEvent?.Listen(() => _happenedCount++);
        if (_checkPerRound)
            _roundStartListener.Listen(() => _happenedCount = 0);
    }

    public override void UnInitialize()
    {
        _targetEvent?.Stop();
        _roundStartListener.Stop();
    }
}
