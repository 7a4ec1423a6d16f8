namespace Mirevo.Desktop;

/// <summary>
/// Information about the machine for the login. Contacts no other service, and contains nothing that identifies the hardware.
/// </summary>
static class DeviceFacts
{
    public static void Register(DesktopHost host, Edition edition)
    {
        host.On(HostCalls.getImei, () => Device.Id);
        host.On(HostCalls.getPackageId, () => "mirevo.desktop");
        host.On(HostCalls.getResolution, () => $"{Screen.Width}*{Screen.Height}");
        host.On(HostCalls.getCountryCode, () => Country(edition));
        host.On(HostCalls.getProvince, () => edition.Province);
        host.On(HostCalls.getLocationIp, () => "");
        host.On(HostCalls.getSMDeviceID, () => "");
        host.On(HostCalls.getMNC, () => "");
        host.On(HostCalls.getNotchHeight, () => 0f);
        host.On(HostCalls.getOSSdkCode, () => 0); // no web pages inside the game
        host.On(HostCalls.checkHasFileInApkFile, (string path) => Utility.CheckStreamingAssetsFileExist(path));
        host.On(HostCalls.ReportTraceroute, (string identity, string url, int maxTtl, int timeoutMs) => { });
    }

    /// <summary>Falls back to the edition's country if the system has no region or the game doesn't know it.</summary>
    static string Country(Edition edition)
    {
        var region = Device.Region;
        return CfgDataMgr.Instance.GetCountryDataByCountry(region)?.Country == region ? region : edition.Country;
    }
}
