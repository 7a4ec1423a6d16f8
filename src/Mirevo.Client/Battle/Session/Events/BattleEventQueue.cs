namespace Mirevo.Client.Battle;

/// <summary>
/// Tells the parts of a match about changes, at once and in the order in which they asked. Windows rather use
/// <see cref="BattleEventFilterMgr"/>, which sorts the events by player and delivers most of them once per frame.
/// </summary>
public sealed partial class BattleEventQueue
{
    readonly LinkedList<EventHandlerNode<CharacterAttributeEvent>> _attributesChangedEventQueue = new();
    readonly LinkedList<EventHandlerNode<PlayerSwitchEvent>> _playerSwitchEventQueue = new();
    readonly LinkedList<EventHandlerNode<PlayerDataUpdateEvent>> _playerDataUpdateEventQueue = new();
    readonly LinkedList<EventHandlerNode<PhaseChangeEvent>> _phaseChangeEventQueue = new();
    readonly LinkedList<EventHandlerNode<BattleResultEvent>> _battleResultEventQueue = new();
    readonly LinkedList<EventHandlerNode<AreaVisibleEvent>> _areaVisibleEventQueue = new();
    readonly LinkedList<EventHandlerNode<PlayerUseConsumablesEvent>> _useConsumablesEventQueue = new();
    readonly LinkedList<EventHandlerNode<UpgradeDataEvent>> _upgradeEventQueue = new();

    /// <returns>For <see cref="Remove{T}"/>, as with all others. Forget it after that: it is used again for somebody else.</returns>
    public object AddCharacterAttributeEventHandler(IEventHandler<CharacterAttributeEvent> handler) => Add(_attributesChangedEventQueue, handler);

    public object AddPlayerSwitchEventHandler(IEventHandler<PlayerSwitchEvent> handler) => Add(_playerSwitchEventQueue, handler);

    public object AddPlayerDataUpdateEventHandler(IEventHandler<PlayerDataUpdateEvent> handler) => Add(_playerDataUpdateEventQueue, handler);

    public object AddPhaseChangeEventHandler(IEventHandler<PhaseChangeEvent> handler) => Add(_phaseChangeEventQueue, handler);

    public object AddBattleResultEventHandler(IEventHandler<BattleResultEvent> handler) => Add(_battleResultEventQueue, handler);

    public object AddAreaVisibleEventHandler(IEventHandler<AreaVisibleEvent> handler) => Add(_areaVisibleEventQueue, handler);

    public object AddUseConsumablesEventHandler(IEventHandler<PlayerUseConsumablesEvent> handler) => Add(_useConsumablesEventQueue, handler);

    public object AddUpgradeEventHandler(IEventHandler<UpgradeDataEvent> handler) => Add(_upgradeEventQueue, handler);

    public void DispatchCharacterAttribute(ref CharacterAttributeEvent eventData) => Dispatch(_attributesChangedEventQueue, ref eventData);

    public void DispatchPlayerSwitchEvent(ref PlayerSwitchEvent eventData) => Dispatch(_playerSwitchEventQueue, ref eventData);

    public void DispatchPlayerDataUpdateEvent(ref PlayerDataUpdateEvent eventData) => Dispatch(_playerDataUpdateEventQueue, ref eventData);

    public void DispatchPhaseChangeEvent(ref PhaseChangeEvent eventData) => Dispatch(_phaseChangeEventQueue, ref eventData);

    public void DispatchBattleResultEvent(ref BattleResultEvent eventData) => Dispatch(_battleResultEventQueue, ref eventData);

    public void DispatchAreaVisibleEvent(ref AreaVisibleEvent eventData) => Dispatch(_areaVisibleEventQueue, ref eventData);

    public void DispatchConsumablesEvent(ref PlayerUseConsumablesEvent eventData) => Dispatch(_useConsumablesEventQueue, ref eventData);

    public void DispatchUpgradeEvent(ref UpgradeDataEvent eventData) => Dispatch(_upgradeEventQueue, ref eventData);

    /// <summary>Ends the handlers of <see cref="CharacterAttributeEvent"/>; all others end with the match.</summary>
    public void Clear() => ClearAll(_attributesChangedEventQueue);
}
