namespace Mirevo.Client.Net;

/// <summary>The match to enter.</summary>
public class BattleLoginParam
{
    public ulong BattleId;
    /// <summary>Host, colon, port, as the server announced it.</summary>
    public string SvrAddr = "";
    /// <summary>As a spectator.</summary>
    public bool TagWatch;
    /// <summary>The match was interrupted.</summary>
    public bool ReconnectPvp;
}
