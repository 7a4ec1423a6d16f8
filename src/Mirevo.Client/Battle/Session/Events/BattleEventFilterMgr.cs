/*
 * Holds the filters through which handlers receive battle events, and ties them to the queue of
 * the current match. InitializeListener subscribes the filters, arriving events are then cached or
 * passed on at once, and Update delivers the cached ones. Listen ends a filter's former
 * subscription first, so InitializeListener can run again for another match while the handlers
 * stay registered. Uninitialize drops subscriptions and handlers alike.
 */
namespace Mirevo.Client.Battle;

/// <summary>Where windows ask for battle events. There is one filter for each kind.</summary>
[AutoCreateSingleton]
public sealed class BattleEventFilterMgr : Singleton<BattleEventFilterMgr>
{
    public readonly BattleEventFilter<PlayerDataUpdateEvent> FilterPlayerDataUpdate = new(static (ref news) => news.PlayerPresenter.index);
    public readonly BattleEventFilter<PlayerSwitchEvent> FilterPlayerSwitch = new(static (ref news) => (int)news.Id);
    /// <summary>
    /// With no playerOf the key is Everyone, so host, lock and all handlers each get the event.
    /// </summary>
    public readonly BattleEventFilter<PhaseChangeEvent> FilterPhaseChange = new();

    /// <summary>Delivers at once.</summary>
    public readonly BattleEventFilter<BattleResultEvent> FilterBattleResult =
        new(static (ref news) => news.PlayerPresenter.index, cache: false);

    public readonly BattleEventFilter<PlayerUseConsumablesEvent> FilterPlayerUseConsumable =
        new(static (ref news) => new PlayerPresentation(news.PlayerPointer, false).index);

    public readonly BattleEventFilter<CharacterAttributeEvent> FilterCharacterAttribute = new();

    /// <summary>Delivers at once.</summary>
    public readonly BattleEventFilter<UpgradeDataEvent> FilterUpgradeAttribute =
        new(static (ref news) => new PlayerPresentation(news.playerPointer, false).index, cache: false);

    /// <summary>In the order in which waiting events are delivered.</summary>
    readonly IBattleEventFilter[] _all;

    /// <summary>
    /// Order across kinds follows this array, not arrival: a phase change raised before a player
    /// switch is still delivered after it. The last two cache nothing, so Update finds them empty,
    /// but they must be listed for Uninitialize to dispose of them.
    /// </summary>
    public BattleEventFilterMgr() => _all =
    [
        FilterPlayerDataUpdate, FilterPlayerSwitch, FilterPhaseChange, FilterPlayerUseConsumable,
        FilterCharacterAttribute, FilterBattleResult, FilterUpgradeAttribute,
    ];

    /// <summary>Listens to the match that begins.</summary>
    public void InitializeListener()
    {
        var queue = BattleLogicHelper.EventQueue;
        FilterPhaseChange.Listen(queue.AddPhaseChangeEventHandler);
        FilterPlayerSwitch.Listen(queue.AddPlayerSwitchEventHandler);
        FilterPlayerDataUpdate.Listen(queue.AddPlayerDataUpdateEventHandler);
        FilterBattleResult.Listen(queue.AddBattleResultEventHandler);
        FilterPlayerUseConsumable.Listen(queue.AddUseConsumablesEventHandler);
        FilterCharacterAttribute.Listen(queue.AddCharacterAttributeEventHandler);
        FilterUpgradeAttribute.Listen(queue.AddUpgradeEventHandler);
    }

    public override void Uninitialize()
    {
        foreach (var filter in _all)
            filter.Dispose();
    }

    /// <summary>Delivers the events that wait. Once per frame.</summary>
    public void Update()
    {
        // An event that a handler raises for a later filter still goes out in this pass; one for
        // an earlier filter waits for the next call.
        foreach (var filter in _all)
            filter.Update();
    }
}
