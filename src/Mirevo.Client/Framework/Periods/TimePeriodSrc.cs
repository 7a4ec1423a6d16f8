namespace Mirevo.Client.Framework;

/// <summary>A window of each day as it is configured, in universal time.</summary>
public class TimePeriodSrc
{
    /// <summary>"HH:mm:ss"</summary>
    public string startTime = "";

    /// <summary>In seconds.</summary>
    public string duration = "";
}
