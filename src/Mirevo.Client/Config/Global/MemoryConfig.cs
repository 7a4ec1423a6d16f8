namespace Mirevo.Client.Config;

/// <summary>When to free memory, for devices with a certain amount. In MB.</summary>
public class MemoryConfig
{
    /// <summary>Minimum memory of the device.</summary>
    public int MaxMemSize = 1000;
    public int ForceUnloadThresh = 500;
    public int TryUnloadThresh = 400;
    /// <summary>How far the two limits are raised each time they are reached.</summary>
    public int ThreshIncStep = 20;
    /// <summary>Minimum seconds between clean-ups.</summary>
    public float CheckTime = 10;
    public int MaxFreeTemplateCount = 1;
}
