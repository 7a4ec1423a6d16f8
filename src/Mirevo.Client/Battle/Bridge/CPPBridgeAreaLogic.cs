namespace Mirevo.Client.Battle;

/// <summary>A player's board: where it is, whether it is shown, and the fight on it.</summary>
[Pending]
public sealed class CPPBridgeAreaLogic(ChessPlayerBridge player)
{
    public uint ID => player.ID;

    /// <summary>The middle of the board in the scene.</summary>
    public Vector3 AreaOffsetPos => default;

    /// <summary>In matches in pairs, whether it is the left board of the two.</summary>
    public bool isLeft => true;

    public void Install() { }

    public void OnAreaStateChange(ERoundPhase phase) { }

    public void SetServerBattleResult(ulong battleResult) { }

    /// <summary>Plays a fight back to its start, which ends everything in it, and forgets it.</summary>
    public void EndVideo() { }

    public void Dispose() { }
}
