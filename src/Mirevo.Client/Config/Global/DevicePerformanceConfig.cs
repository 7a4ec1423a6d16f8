namespace Mirevo.Client.Config;

/// <summary>Limits below which a device is treated as slow or medium. Memory in MB, frequency in MHz.</summary>
public class DevicePerformanceConfig
{
    public int GpuThresh1 = 512;
    public int MemThresh1 = 2048;
    public int CpuFreqThresh1 = 1800;
    public int IosGenThresh1;
    public int MemThresh3 = 3000;
    public int CpuFreqThresh3 = 2200;
    public int CoreNumThresh3 = 4;
    public int IosGenThresh3;
    /// <summary>Sorted by memory, smallest first.</summary>
    public List<MemoryConfig> MemConfig = [];

    /// <summary>From 1 for slow machines to 3. The system doesn't tell the frequency.</summary>
    public int DeviceLevel => Device.GraphicsMemory < GpuThresh1 || Device.Memory < MemThresh1 ? 1
        : Device.Memory < MemThresh3 || Device.Processors < CoreNumThresh3 ? 2 : 3;
}
