namespace Mirevo.Client.Battle;

/// <summary>
/// Tells the parts of a match about changes, at once and in the order in which they asked. Windows rather use
/// <see cref="BattleEventFilterMgr"/>, which sorts the events by player and delivers most of them once per frame.
/// </summary>
public sealed class BattleEventQueue
{
    readonly BattleEventChannel<CharacterAttributeEvent> _attributesChangedEventQueue = new();
    readonly BattleEventChannel<PlayerSwitchEvent> _playerSwitchEventQueue = new();
    readonly BattleEventChannel<PlayerDataUpdateEvent> _playerDataUpdateEventQueue = new();
    readonly BattleEventChannel<PhaseChangeEvent> _phaseChangeEventQueue = new();
    readonly BattleEventChannel<BattleResultEvent> _battleResultEventQueue = new();
    readonly BattleEventChannel<AreaVisibleEvent> _areaVisibleEventQueue = new();
    readonly BattleEventChannel<PlayerUseConsumablesEvent> _useConsumablesEventQueue = new();
    readonly BattleEventChannel<UpgradeDataEvent> _upgradeEventQueue = new();

    readonly object[] _all;

    public BattleEventQueue() => _all =
    [
        _attributesChangedEventQueue, _playerSwitchEventQueue, _playerDataUpdateEventQueue, _phaseChangeEventQueue, _battleResultEventQueue,
        _areaVisibleEventQueue, _useConsumablesEventQueue, _upgradeEventQueue,
    ];

    /// <returns>For <see cref="Remove{T}"/>, as with all others. Forget it after that: it is used again for somebody else.</returns>
    public object AddCharacterAttributeEventHandler(IEventHandler<CharacterAttributeEvent> handler) =>
        _attributesChangedEventQueue.Add(handler);

    public object AddPlayerSwitchEventHandler(IEventHandler<PlayerSwitchEvent> handler) => _playerSwitchEventQueue.Add(handler);

    public object AddPlayerDataUpdateEventHandler(IEventHandler<PlayerDataUpdateEvent> handler) => _playerDataUpdateEventQueue.Add(handler);

    public object AddPhaseChangeEventHandler(IEventHandler<PhaseChangeEvent> handler) => _phaseChangeEventQueue.Add(handler);

    public object AddBattleResultEventHandler(IEventHandler<BattleResultEvent> handler) => _battleResultEventQueue.Add(handler);

    public object AddAreaVisibleEventHandler(IEventHandler<AreaVisibleEvent> handler) => _areaVisibleEventQueue.Add(handler);

    public object AddUseConsumablesEventHandler(IEventHandler<PlayerUseConsumablesEvent> handler) => _useConsumablesEventQueue.Add(handler);

    public object AddUpgradeEventHandler(IEventHandler<UpgradeDataEvent> handler) => _upgradeEventQueue.Add(handler);

    public void DispatchCharacterAttribute(ref CharacterAttributeEvent eventData) => _attributesChangedEventQueue.Dispatch(ref eventData);

    public void DispatchPlayerSwitchEvent(ref PlayerSwitchEvent eventData) => _playerSwitchEventQueue.Dispatch(ref eventData);

    public void DispatchPlayerDataUpdateEvent(ref PlayerDataUpdateEvent eventData) => _playerDataUpdateEventQueue.Dispatch(ref eventData);

    public void DispatchPhaseChangeEvent(ref PhaseChangeEvent eventData) => _phaseChangeEventQueue.Dispatch(ref eventData);

    public void DispatchBattleResultEvent(ref BattleResultEvent eventData) => _battleResultEventQueue.Dispatch(ref eventData);

    public void DispatchAreaVisibleEvent(ref AreaVisibleEvent eventData) => _areaVisibleEventQueue.Dispatch(ref eventData);

    public void DispatchConsumablesEvent(ref PlayerUseConsumablesEvent eventData) => _useConsumablesEventQueue.Dispatch(ref eventData);

    public void DispatchUpgradeEvent(ref UpgradeDataEvent eventData) => _upgradeEventQueue.Dispatch(ref eventData);

    /// <summary>Begins to call the handler.</summary>
    /// <returns>What ends it, for <c>AtEnd</c>.</returns>
    public Action Begin<T>(IEventHandler<T> handler) where T : struct
    {
        var registration = _all.OfType<BattleEventChannel<T>>().First().Add(handler);
        return () =>
        {
            if (registration.Handler == handler) // else it has ended, and belongs to somebody else
                registration.End();
        };
    }

    /// <summary>Ends the handlers of <see cref="CharacterAttributeEvent"/>; all others end with the match.</summary>
    public void Clear() => _attributesChangedEventQueue.Clear();

    /// <summary>While such an event is being raised, the handler still gets it.</summary>
    /// <param name="nodeData">What the handler's Add has returned, or null.</param>
    public static void Remove<T>(object? nodeData) where T : struct
    {
        if (nodeData is BattleEventChannel<T>.Registration registration)
            registration.End();
        else if (nodeData != null)
            Log.Error($"{nodeData} doesn't belong to a handler of {typeof(T).Name}.");
    }
}
