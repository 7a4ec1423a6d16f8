namespace Mirevo.Client.Config;

public class NetworkConfigInfo
{
    /// <summary>Minimum seconds between two traceroutes.</summary>
    public float TraceRouteItlsSec = 3600;
    /// <summary>Messages that a link handles in one frame.</summary>
    public int MaxRecvMsgCntPerFrame = 10;
}
