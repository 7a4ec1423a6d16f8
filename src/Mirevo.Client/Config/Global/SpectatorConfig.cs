namespace Mirevo.Client.Config;

/// <summary>Ranks by which matches to watch can be chosen.</summary>
public class SpectatorConfig
{
    public List<CUPTYPE> Wonderful = [];
    public List<CUPTYPE> Follow = [];
}
