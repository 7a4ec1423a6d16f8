namespace Mirevo.Client.Config;

/// <summary>Keys of texts that are replaced in descriptions of skills, by those of the same keys with "Replace" behind them.</summary>
public class SkillDesc2Config
{
    public List<string> Config = [];
}
