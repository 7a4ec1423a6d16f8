namespace Mirevo.Client.Battle;

/// <summary>A player's avatar beside a board.</summary>
[Pending]
public class BattleChessPlayerPerformer
{
    public ChessPlayerBridge Player { get; private set; } = null!;

    /// <param name="isEnemy">It is there for a fight against the board's player.</param>
    public void Initialize(CPPBridgeAreaLogic area, ChessPlayerBridge player, bool isEnemy) => Player = player;

    public void Uninitizlie() { }

    public void OnAreaVisibleChange(bool visible) { }

    public void OnAreaStateChange(ERoundPhase phase) { }

    public void ActionMoveType(CommandMoveChessPlayer.EMoveType MoveType, Vector2 pos) { }

    /// <param name="time">Seconds that the effect stays.</param>
    public void AddEffectRes(uint id, ChessmanPlayerEffectResMeta meta, float time) { }
}
