namespace Mirevo.Client.Config;

/// <summary>Keys of texts that skill descriptions replace with the text of the same key plus "Replace".</summary>
public class SkillDesc2Config
{
    public List<string> Config = [];
}
