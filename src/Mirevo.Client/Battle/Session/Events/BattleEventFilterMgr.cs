namespace Mirevo.Client.Battle;

/// <summary>Where windows ask for battle events. There is one filter for each kind.</summary>
[AutoCreateSingleton]
public sealed class BattleEventFilterMgr : Singleton<BattleEventFilterMgr>,
    IEventHandler<PhaseChangeEvent>, IEventHandler<PlayerSwitchEvent>, IEventHandler<PlayerDataUpdateEvent>, IEventHandler<BattleResultEvent>,
    IEventHandler<PlayerUseConsumablesEvent>, IEventHandler<CharacterAttributeEvent>, IEventHandler<UpgradeDataEvent>
{
    public readonly BattleEventFilter<PlayerDataUpdateEvent> FilterPlayerDataUpdate = new();
    public readonly BattleEventFilter<PlayerSwitchEvent> FilterPlayerSwitch = new();
    public readonly BattleEventFilter<PhaseChangeEvent> FilterPhaseChange = new();
    /// <summary>Delivers at once.</summary>
    public readonly BattleEventFilter<BattleResultEvent> FilterBattleResult = new(cache: false);
    public readonly BattleEventFilter<PlayerUseConsumablesEvent> FilterPlayerUseConsumable = new();
    public readonly BattleEventFilter<CharacterAttributeEvent> FilterCharacterAttribute = new();
    /// <summary>Delivers at once.</summary>
    public readonly BattleEventFilter<UpgradeDataEvent> FilterUpgradeAttribute = new(cache: false);

    object? _handlePhaseChange;
    object? _handlePlayerSwitch;
    object? _handlePlayerDataUpdate;
    object? _handleBattleResult;
    object? _handlePlayerUseConsumable;
    object? _handleCharacterAttribute;
    object? _handleUpgrade;

    /// <summary>Listens to the match that begins.</summary>
    public void InitializeListener()
    {
        StopListening();
        var queue = BattleLogicHelper.EventQueue;
        _handlePhaseChange = queue.AddPhaseChangeEventHandler(this);
        _handlePlayerSwitch = queue.AddPlayerSwitchEventHandler(this);
        _handlePlayerDataUpdate = queue.AddPlayerDataUpdateEventHandler(this);
        _handleBattleResult = queue.AddBattleResultEventHandler(this);
        _handlePlayerUseConsumable = queue.AddUseConsumablesEventHandler(this);
        _handleCharacterAttribute = queue.AddCharacterAttributeEventHandler(this);
        _handleUpgrade = queue.AddUpgradeEventHandler(this);
    }

    public override void Uninitialize()
    {
        StopListening();
        FilterPlayerDataUpdate.Dispose();
        FilterPlayerSwitch.Dispose();
        FilterPhaseChange.Dispose();
        FilterBattleResult.Dispose();
        FilterPlayerUseConsumable.Dispose();
        FilterCharacterAttribute.Dispose();
        FilterUpgradeAttribute.Dispose();
    }

    /// <summary>Delivers the events that wait. Once per frame.</summary>
    public void Update()
    {
        FilterPlayerDataUpdate.Update();
        FilterPlayerSwitch.Update();
        FilterPhaseChange.Update();
        FilterPlayerUseConsumable.Update();
        FilterCharacterAttribute.Update();
    }

    public void OnProcess(ref PhaseChangeEvent eventData) => FilterPhaseChange.OnProcess(ref eventData, -1);

    public void OnProcess(ref PlayerSwitchEvent eventData) => FilterPlayerSwitch.OnProcess(ref eventData, (int)eventData.Id);

    public void OnProcess(ref PlayerDataUpdateEvent eventData) => FilterPlayerDataUpdate.OnProcess(ref eventData, eventData.PlayerPresenter.index);

    public void OnProcess(ref BattleResultEvent eventData) => FilterBattleResult.OnProcess(ref eventData, eventData.PlayerPresenter.index);

    public void OnProcess(ref PlayerUseConsumablesEvent eventData) =>
        FilterPlayerUseConsumable.OnProcess(ref eventData, new PlayerPresentation(eventData.PlayerPointer, false).index);

    public void OnProcess(ref CharacterAttributeEvent eventData) => FilterCharacterAttribute.OnProcess(ref eventData, -1);

    public void OnProcess(ref UpgradeDataEvent eventData) =>
        FilterUpgradeAttribute.OnProcess(ref eventData, new PlayerPresentation(eventData.playerPointer, false).index);

    void StopListening()
    {
        BattleEventQueue.Remove<PlayerDataUpdateEvent>(_handlePlayerDataUpdate);
        BattleEventQueue.Remove<PlayerSwitchEvent>(_handlePlayerSwitch);
        BattleEventQueue.Remove<PhaseChangeEvent>(_handlePhaseChange);
        BattleEventQueue.Remove<BattleResultEvent>(_handleBattleResult);
        BattleEventQueue.Remove<PlayerUseConsumablesEvent>(_handlePlayerUseConsumable);
        BattleEventQueue.Remove<CharacterAttributeEvent>(_handleCharacterAttribute);
        BattleEventQueue.Remove<UpgradeDataEvent>(_handleUpgrade);
        _handlePlayerDataUpdate = _handlePlayerSwitch = _handlePhaseChange = _handleBattleResult = null;
        _handlePlayerUseConsumable = _handleCharacterAttribute = _handleUpgrade = null;
    }
}
