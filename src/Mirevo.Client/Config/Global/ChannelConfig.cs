namespace Mirevo.Client.Config;

/// <summary>What the editions of the game do differently.</summary>
public class ChannelConfig
{
    [Pending]
    public CountryProvinceShowType CntPvcShowType;

    [Pending]
    public bool PayOpen;
}
