namespace Mirevo.Client.Config;

/// <summary>Art that differs in a region.</summary>
public class RegionalResourcesCfg
{
    public string Normal = "";
    public string Harmonious = "";
}
