/*
 * Remembers that the target event has happened. Normally the first time is enough and listening
 * ends there; when checked per round, the start of a round clears the flag and listening goes on.
 */
namespace Mirevo.Client.Battle;

/// <summary>Something has happened, in this match or in this round.</summary>
public class EventEverHappenChecker : IChecker
{
    [Authored] EventListenerBase? _targetEvent;
    [Authored] bool _checkPerRound;

    readonly RoundStartListener _roundStartListener = new();
    bool _happened;

    public bool Check() => _happened;

    public void Initialize()
    {
        // Without a target event the flag stays false.
        _targetEvent?.Listen(OnHappened);
        if (_checkPerRound)
            _roundStartListener.Listen(() => _happened = false);
    }

    public void UnInitialize()
    {
        _targetEvent?.Stop();
        _roundStartListener.Stop();
    }

    void OnHappened()
    {
        _happened = true;
        if (!_checkPerRound)
            _targetEvent?.Stop();
    }
}
