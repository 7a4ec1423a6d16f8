namespace Mirevo.Client.App;

public partial class HallConnector
{
    public const int DefaultPort = 3063;

    GameRegion? _svrRegion;

    /// <summary>The configured address, before a faster one was found.</summary>
    public string OriginalSvr { get; private set; } = "";

    public string OriginalSvrAddr => OriginalSvr.IndexOf(':') is >= 0 and var colon ? OriginalSvr[..colon] : "";

    public string OriginalSvrPort => OriginalSvr.IndexOf(':') is >= 0 and var colon ? OriginalSvr[(colon + 1)..] : $"{DefaultPort}";

    /// <summary>Picks one of the region's addresses at random.</summary>
    public void InitSvrRegion(GameRegion region)
    {
        _svrRegion = region;
        var addresses = region.serverurl.Split(';');
        InitSvrAddrInfo(addresses[Random.Shared.Next(addresses.Length)], bOriginal: true);
    }

    /// <summary>Ignores text without a colon.</summary>
    public void InitSvrAddrInfo(string infoStr, bool bOriginal)
    {
        if (!infoStr.Contains(':'))
            return;
        if (bOriginal)
            OriginalSvr = infoStr;
        Network.InitServerAddr(new UrlPort(infoStr));
    }

    /// <summary>Called before each attempt. Editions whose address changes can look it up here.</summary>
    public void UpdateSvrAddrInfo() { }

    /// <summary>The login channels of the region, or else those of the build.</summary>
    public List<int> GetSupportLoginChannels() =>
        _svrRegion != null && AppUtil.GetLoginChannels(_svrRegion.flag) is { Count: > 0 } channels ? channels : AppUtil.GetLoginChannels();
}
