namespace Mirevo.Client.Config;

/// <summary>Keys of texts that are replaced in descriptions of skills.</summary>
public class SkillDesc2Config
{
    [Pending]
    public string[] Config = [];
}
