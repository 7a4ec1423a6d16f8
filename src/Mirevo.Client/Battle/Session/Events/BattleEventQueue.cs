namespace Mirevo.Client.Battle;

/// <summary>
/// Tells the parts of a match about changes, at once and in the order in which they asked. Windows rather use
/// <see cref="BattleEventFilterMgr"/>, which sorts the events by player and delivers most of them once per frame.
/// </summary>
public sealed partial class BattleEventQueue
{
    readonly LinkedList<EventHandlerNode<CharacterAttributeEvent>> __attributesChangedEventQueue = new();
    readonly LinkedList<EventHandlerNode<PlayerSwitchEvent>> __playerSwitchEventQueue = new();
    readonly LinkedList<EventHandlerNode<PlayerDataUpdateEvent>> __playerDataUpdateEventQueue = new();
    readonly LinkedList<EventHandlerNode<PhaseChangeEvent>> __phaseChangeEventQueue = new();
    readonly LinkedList<EventHandlerNode<BattleResultEvent>> __battleResultEventQueue = new();
    readonly LinkedList<EventHandlerNode<AreaVisibleEvent>> __areaVisibleEventQueue = new();
    readonly LinkedList<EventHandlerNode<PlayerUseConsumablesEvent>> __useConsumablesEventQueue = new();
    readonly LinkedList<EventHandlerNode<UpgradeDataEvent>> __upgradeEventQueue = new();

    /// <returns>For <see cref="Remove{T}"/>, as with all others. Forget it after that: it is used again for somebody else.</returns>
    public object AddCharacterAttributeEventHandler(IEventHandler<CharacterAttributeEvent> handler) => Add(__attributesChangedEventQueue, handler);

    public object AddPlayerSwitchEventHandler(IEventHandler<PlayerSwitchEvent> handler) => Add(__playerSwitchEventQueue, handler);

    public object AddPlayerDataUpdateEventHandler(IEventHandler<PlayerDataUpdateEvent> handler) => Add(__playerDataUpdateEventQueue, handler);

    public object AddPhaseChangeEventHandler(IEventHandler<PhaseChangeEvent> handler) => Add(__phaseChangeEventQueue, handler);

    public object AddBattleResultEventHandler(IEventHandler<BattleResultEvent> handler) => Add(__battleResultEventQueue, handler);

    public object AddAreaVisibleEventHandler(IEventHandler<AreaVisibleEvent> handler) => Add(__areaVisibleEventQueue, handler);

    public object AddUseConsumablesEventHandler(IEventHandler<PlayerUseConsumablesEvent> handler) => Add(__useConsumablesEventQueue, handler);

    public object AddUpgradeEventHandler(IEventHandler<UpgradeDataEvent> handler) => Add(__upgradeEventQueue, handler);

    public void DispatchCharacterAttribute(ref CharacterAttributeEvent eventData) => Dispatch(__attributesChangedEventQueue, ref eventData);

    public void DispatchPlayerSwitchEvent(ref PlayerSwitchEvent eventData) => Dispatch(__playerSwitchEventQueue, ref eventData);

    public void DispatchPlayerDataUpdateEvent(ref PlayerDataUpdateEvent eventData) => Dispatch(__playerDataUpdateEventQueue, ref eventData);

    public void DispatchPhaseChangeEvent(ref PhaseChangeEvent eventData) => Dispatch(__phaseChangeEventQueue, ref eventData);

    public void DispatchBattleResultEvent(ref BattleResultEvent eventData) => Dispatch(__battleResultEventQueue, ref eventData);

    public void DispatchAreaVisibleEvent(ref AreaVisibleEvent eventData) => Dispatch(__areaVisibleEventQueue, ref eventData);

    public void DispatchConsumablesEvent(ref PlayerUseConsumablesEvent eventData) => Dispatch(__useConsumablesEventQueue, ref eventData);

    public void DispatchUpgradeEvent(ref UpgradeDataEvent eventData) => Dispatch(__upgradeEventQueue, ref eventData);

    /// <summary>Ends the handlers of <see cref="CharacterAttributeEvent"/>; all others end with the match.</summary>
    public void Clear() => ClearAll(__attributesChangedEventQueue);
}
