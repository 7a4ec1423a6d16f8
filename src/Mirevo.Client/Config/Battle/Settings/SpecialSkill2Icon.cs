namespace Mirevo.Client.Config;

/// <summary>A skill with a sprite of its own.</summary>
public class SpecialSkill2Icon
{
    public uint skillId;
    public string skillName;
}
