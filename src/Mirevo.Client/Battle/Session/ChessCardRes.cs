namespace Mirevo.Client.Battle;

/// <summary>What is configured for a chess piece of one level.</summary>
public class ChessCardRes
{
    /// <summary>Shared by all levels of a piece.</summary>
    [Pending]
    public uint CardResId => 0;

    [Pending]
    public uint CardLvl => 0;

    [Pending]
    public string LocalizedName => "";

    /// <summary>Template of its model.</summary>
    [Pending]
    public string ModelPath => "";

    [Pending]
    public static ChessCardRes? CreateFromOldId(uint id) => null;

    /// <summary>From 0.</summary>
    [Pending]
    public int Quality => 0;

    /// <summary>Ids of its synergies.</summary>
    [Pending]
    public List<uint> Races => [];

    /// <inheritdoc cref="Races"/>
    [Pending]
    public List<uint> Professions => [];

    /// <summary>What it is good for, in a few words.</summary>
    [Pending]
    public string ChessmanTag => "";

    [Pending]
    public SkillRes Skill => default;

    /// <summary>Sprite of the skill.</summary>
    [Pending]
    public string GetSkillIconName => "";

    /// <summary>The skill is cast again and again; others work all the time.</summary>
    [Pending]
    public bool isActiveSkills => false;

    /// <summary>How often, in words.</summary>
    [Pending]
    public string localizadSkillCDDes => "";
}
