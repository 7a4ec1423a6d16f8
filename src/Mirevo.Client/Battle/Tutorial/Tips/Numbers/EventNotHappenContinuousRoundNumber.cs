namespace Mirevo.Client.Battle;

/// <summary>Rounds since something has happened. Without an event, the round.</summary>
public class EventNotHappenContinuousRoundNumber : NumberBase
{
    const int LongAgo = -1_000_000;

    [Authored] EventListenerBase? _targetEvent;

    /// <summary>What has never happened was long ago, and not just before the match.</summary>
    [Authored] bool _isMaxIntWhenNeverHappen = true;

    int _lastHappenRound;

    protected override int RawValue => BattleLogicHelper.Context.currentRound - _lastHappenRound;

    public override void Initialize()
    {
        if (_targetEvent is null)
            return;
        _lastHappenRound = _isMaxIntWhenNeverHappen ? LongAgo : 0;
        _targetEvent.Listen(() => _lastHappenRound = BattleLogicHelper.Context.currentRound);
    }

    public override void UnInitialize() => _targetEvent?.Stop();
}
