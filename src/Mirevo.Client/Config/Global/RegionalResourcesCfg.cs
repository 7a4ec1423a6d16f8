namespace Mirevo.Client.Config;

/// <summary>Art that a region wants otherwise.</summary>
public class RegionalResourcesCfg
{
    public string Normal = "";
    public string Harmonious = "";
}
