namespace Mirevo.Client.Config;

/// <summary>The service for player-made maps.</summary>
public class WorkshopConfig
{
    /// <summary>Seconds between two requests.</summary>
    public const int ReqMainDataInterval = 30;
    public const int ReqMapLibraryDataInterval = 30;

    /// <summary>Only the first one is used.</summary>
    public List<WorkshopPlatformConfig> WorkshopPlatformConfigs = [];

    /// <summary>Pages below the address of the service.</summary>
    public class WorkshopPlatformConfig
    {
        public string AppVersion = "";
        public string MainDataUrl = "";
        public string MapLibraryUrl = "";
        public string MapDetailUrl = "";
        public string MapBasicUrl = "";
        public string DetailAndSubUrl = "";
        public string ReportMapUrl = "";
    }
}
