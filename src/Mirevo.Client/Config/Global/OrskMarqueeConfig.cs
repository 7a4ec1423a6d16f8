namespace Mirevo.Client.Config;

public class OrskMarqueeConfig
{
    /// <summary>Seconds between two messages of the publisher.</summary>
    public uint Frequency = 30;
}
