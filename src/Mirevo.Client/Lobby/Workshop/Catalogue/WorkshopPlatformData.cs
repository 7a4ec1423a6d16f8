namespace Mirevo.Client.Lobby;

/// <summary>Where the catalogue's service is, and how to ask it. All empty while it is unknown.</summary>
public class WorkshopPlatformData
{
    public string AppId = "";
    public string AppVersion = "";

    /// <summary>Signs requests, and never leaves the game.</summary>
    public string Secret = "";

    public string MainDataUrl = "";
    public string MapLibraryUrl = "";
    public string MapDetailUrl = "";
    public string MapBasicUrl = "";
    public string DetailAndSubUrl = "";
    public string ReportMapUrl = "";
}

public static class WorkshopPlatform
{
    extension(WorkshopConfig)
    {
        /// <summary>The server's, in Unix seconds.</summary>
        public static long Time => Util.GetSvrUtcTime();
    }

    extension(WorkshopConfig config)
    {
        /// <summary>The pages below the address that the server has told at the version check.</summary>
        public WorkshopPlatformData GetCurrentPlatformConfig()
        {
            if (config.WorkshopPlatformConfigs is not [var pages, ..])
                return new WorkshopPlatformData();
            var service = CommonPlatformManager.PlatUrl;
            return new WorkshopPlatformData
            {
                AppId = CommonPlatformManager.AppId,
                AppVersion = pages.AppVersion,
                Secret = CommonPlatformManager.PlatAppSecret,
                MainDataUrl = service + pages.MainDataUrl,
                MapLibraryUrl = service + pages.MapLibraryUrl,
                MapDetailUrl = service + pages.MapDetailUrl,
                MapBasicUrl = service + pages.MapBasicUrl,
                DetailAndSubUrl = service + pages.DetailAndSubUrl,
                ReportMapUrl = service + pages.ReportMapUrl,
            };
        }
    }
}
