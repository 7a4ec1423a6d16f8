/*
 * Routes five kinds of battle event from the match's queue to the ChessPlayerBridge objects in
 * BattleLogicHelper.PlayerList. Initialize subscribes this singleton once per kind and hands each
 * subscription to AtEnd. Four of the OnProcess overloads take a player number from the event and
 * forward it to that one bridge, while a phase change goes to the whole list.
 */
namespace Mirevo.Client.Battle;

/// <summary>Tells each player's bridge of the events that concern the player.</summary>
public sealed class BattleEventChessPlayerBridgeMgr : Singleton<BattleEventChessPlayerBridgeMgr>,
    IEventHandler<PlayerSwitchEvent>, IEventHandler<CharacterAttributeEvent>, IEventHandler<PhaseChangeEvent>,
    IEventHandler<BattleResultEvent>, IEventHandler<PlayerDataUpdateEvent>
{
    public override void Initialize()
    {
        var events = BattleLogicHelper.EventQueue;
        AtEnd(events.Begin<PlayerSwitchEvent>(this));
        AtEnd(events.Begin<CharacterAttributeEvent>(this));
        AtEnd(events.Begin<PhaseChangeEvent>(this));
        AtEnd(events.Begin<BattleResultEvent>(this));
        AtEnd(events.Begin<PlayerDataUpdateEvent>(this));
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

    /// <summary>
    /// The number is the position in PlayerList, so reordering that list would misdirect events.
    /// With 8 players, -1 and 8 both give null, and the caller's ?. then drops the event.
    /// </summary>
    static ChessPlayerBridge? _FindChessPlayer(int index)
    {
        var players = BattleLogicHelper.PlayerList;
        return index >= 0 && index < players.Count ? players[index] : null;
    }
}
