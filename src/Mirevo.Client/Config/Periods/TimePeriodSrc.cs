namespace Mirevo.Client.Config;

/// <summary>A daily time window from the configuration, in UTC.</summary>
public class TimePeriodSrc
{
    /// <summary>"HH:mm:ss"</summary>
    public string startTime = "";

    /// <summary>In seconds.</summary>
    public string duration = "";
}
