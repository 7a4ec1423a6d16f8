namespace Mirevo.Client.App;

/// <summary>The match to enter.</summary>
public class BattleLoginParam
{
    public ulong BattleId;
    /// <summary>"host:port", as sent by the lobby server.</summary>
    public string SvrAddr = "";
    /// <summary>Joins as a spectator.</summary>
    public bool TagWatch;
    /// <summary>Returns to a match that was interrupted.</summary>
    public bool ReconnectPvp;
}
