namespace Mirevo.Client.Net;

public partial class HallConnector
{
    public const int DefaultPort = 3063;

    GameRegion? _svrRegion;

    /// <summary>The address as configured or drawn from the region, before any better way to it was found.</summary>
    public string OriginalSvr { get; private set; } = "";

    public string OriginalSvrAddr => OriginalSvr.IndexOf(':') is >= 0 and var colon ? OriginalSvr[..colon] : "";

    public string OriginalSvrPort => OriginalSvr.IndexOf(':') is >= 0 and var colon ? OriginalSvr[(colon + 1)..] : $"{DefaultPort}";

    /// <summary>Takes one of the region's addresses by chance.</summary>
    public void InitSvrRegion(GameRegion region)
    {
        _svrRegion = region;
        var addresses = region.serverurl.Split(';');
        InitSvrAddrInfo(addresses[Random.Shared.Next(addresses.Length)], bOriginal: true);
    }

    /// <summary>Text without a colon changes nothing.</summary>
    public void InitSvrAddrInfo(string infoStr, bool bOriginal)
    {
        if (!infoStr.Contains(':'))
            return;
        if (bOriginal)
            OriginalSvr = infoStr;
        Network.InitServerAddr(new UrlPort(infoStr));
    }

    /// <summary>Called before each connect, for editions that must look up the address again.</summary>
    public void UpdateSvrAddrInfo() { }

    /// <summary>The login channels of the region, or else those of the build.</summary>
    public List<int> GetSupportLoginChannels() =>
        _svrRegion != null && AppUtil.GetLoginChannels(_svrRegion.flag) is { Count: > 0 } channels ? channels : AppUtil.GetLoginChannels();
}
