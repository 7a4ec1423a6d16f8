namespace Mirevo.Client.Config;

/// <summary>Ranks for filtering matches to watch.</summary>
public class SpectatorConfig
{
    public List<CUPTYPE> Wonderful = [];
    public List<CUPTYPE> Follow = [];
}
