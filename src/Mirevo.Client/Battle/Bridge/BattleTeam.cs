namespace Mirevo.Client.Battle;

/// <summary>Players who win and lose together.</summary>
public class BattleTeam(uint campId)
{
    public uint CampId => campId;

    public List<ChessPlayerBridge> PlayerList { get; } = [];

    /// <summary>All of them are out.</summary>
    public bool IsFinish => PlayerList.TrueForAll(player => player.playerCPPCore.is_dead);
}
