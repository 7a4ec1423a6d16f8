namespace Mirevo.Client.Battle;

/// <summary>Tells each player's bridge of the events that concern the player.</summary>
public sealed class BattleEventChessPlayerBridgeMgr : Singleton<BattleEventChessPlayerBridgeMgr>,
    IEventHandler<PlayerSwitchEvent>, IEventHandler<CharacterAttributeEvent>, IEventHandler<PhaseChangeEvent>,
    IEventHandler<BattleResultEvent>, IEventHandler<PlayerDataUpdateEvent>
{
    object? _handlePlayerSwitch;
    object? _handleCharacterAttribute;
    object? _handlePhaseChange;
    object? _handleBattleResult;
    object? _handlePlayerDataUpdate;

    public override void Initialize()
    {
        var queue = BattleLogicHelper.EventQueue;
        _handlePlayerSwitch = queue.AddPlayerSwitchEventHandler(this);
        _handleCharacterAttribute = queue.AddCharacterAttributeEventHandler(this);
        _handlePhaseChange = queue.AddPhaseChangeEventHandler(this);
        _handleBattleResult = queue.AddBattleResultEventHandler(this);
        _handlePlayerDataUpdate = queue.AddPlayerDataUpdateEventHandler(this);
    }

    public override void Uninitialize()
    {
        BattleEventQueue.Remove<PlayerDataUpdateEvent>(_handlePlayerDataUpdate);
        BattleEventQueue.Remove<PlayerSwitchEvent>(_handlePlayerSwitch);
        BattleEventQueue.Remove<PhaseChangeEvent>(_handlePhaseChange);
        BattleEventQueue.Remove<BattleResultEvent>(_handleBattleResult);
        BattleEventQueue.Remove<CharacterAttributeEvent>(_handleCharacterAttribute);
    }

    public void OnProcess(ref PlayerSwitchEvent eventData) => _FindChessPlayer((int)eventData.Id)?.OnProcess(ref eventData);

    public void OnProcess(ref CharacterAttributeEvent eventData) =>
        _FindChessPlayer(eventData.PlayerPresenter.index)?.OnProcess(ref eventData);

    public void OnProcess(ref PhaseChangeEvent eventData)
    {
        var players = BattleLogicHelper.PlayerList;
        for (var i = 0; i < players.Count; i++)
            players[i].OnProcess(ref eventData);
    }

    public void OnProcess(ref BattleResultEvent eventData) => _FindChessPlayer(eventData.PlayerPresenter.index)?.OnProcess(ref eventData);

    public void OnProcess(ref PlayerDataUpdateEvent eventData) =>
        _FindChessPlayer(eventData.PlayerPresenter.index)?.OnProcess(ref eventData);

    static ChessPlayerBridge? _FindChessPlayer(int index)
    {
        var players = BattleLogicHelper.PlayerList;
        return index >= 0 && index < players.Count ? players[index] : null;
    }
}
