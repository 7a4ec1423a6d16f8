namespace Mirevo.Client.Battle;

/// <summary>Settings of a chess piece at one level.</summary>
public class ChessCardRes
{
    /// <summary>The same for all levels of a piece.</summary>
    [Pending]
    public uint CardResId => 0;

    [Pending]
    public uint CardLvl => 0;

    [Pending]
    public string LocalizedName => "";

    /// <summary>Resource key of its model.</summary>
    [Pending]
    public string ModelPath => "";

    [Pending]
    public static ChessCardRes? CreateFromOldId(uint id) => null;

    /// <summary>Starts at 0.</summary>
    [Pending]
    public int Quality => 0;

    /// <summary>Ids of its synergies.</summary>
    [Pending]
    public List<uint> Races => [];

    /// <inheritdoc cref="Races"/>
    [Pending]
    public List<uint> Professions => [];

    /// <summary>Describes its strengths in a few words.</summary>
    [Pending]
    public string ChessmanTag => "";

    [Pending]
    public SkillRes Skill => default;

    /// <summary>Sprite of the skill.</summary>
    [Pending]
    public string GetSkillIconName => "";

    /// <summary>True if the skill is cast repeatedly. Passive skills are always in effect.</summary>
    [Pending]
    public bool isActiveSkills => false;

    /// <summary>The skill's cooldown as text.</summary>
    [Pending]
    public string localizadSkillCDDes => "";
}
