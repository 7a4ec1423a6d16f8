namespace Mirevo.Client.Config;

/// <summary>When a device with so much memory gives some back. In MB.</summary>
public class MemoryConfig
{
    /// <summary>Devices with at least so much.</summary>
    public int MaxMemSize = 1000;
    public int ForceUnloadThresh = 500;
    public int TryUnloadThresh = 400;
    /// <summary>By how much the two limits move after they were met.</summary>
    public int ThreshIncStep = 20;
    /// <summary>Least seconds between two clean-ups.</summary>
    public float CheckTime = 10;
    public int MaxFreeTemplateCount = 1;
}
