namespace Mirevo.Client.Config;

public class NetworkConfigInfo
{
    /// <summary>Least seconds between two traces of the way to a server.</summary>
    public float TraceRouteItlsSec = 3600;
    /// <summary>Messages that a link handles in one frame.</summary>
    public int MaxRecvMsgCntPerFrame = 10;
}
