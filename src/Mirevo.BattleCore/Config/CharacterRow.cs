namespace Mirevo.BattleCore;

/// <summary>A hero with one number of stars, a summoned unit or a creep.</summary>
public sealed class CharacterRow(ConfigSection row)
{
    public int Id { get; } = row.Id;

    public string Name { get; } = row.Text("name");

    // The table knows several kinds of hero; for the rules they are one.
    public CharacterKind Kind { get; } = row.Int("type") switch
    {
        2 => CharacterKind.Summoned,
        3 => CharacterKind.Creep,
        _ => CharacterKind.Hero,
    };

    /// <summary>Hero number × 10 + star.</summary>
    public int SortIndex { get; } = row.Int("sort_index");

    public int Star { get; } = row.Int("star");

    public int MaxStar { get; } = row.Int("max_star");

    /// <summary>Gold that buying costs and selling returns.</summary>
    public int Price { get; } = row.Int("level");

    /// <summary>0 to 4.</summary>
    public int Quality { get; } = row.Int("rare");

    /// <summary>Copies in the shared pool.</summary>
    public int Copies { get; } = row.Int("default_count");

    public Kinship Kinship { get; } = new(row.Int("raceskill1_id"), row.Int("raceskill2_id"), row.Int("proskill_id"));

    public int SkillId { get; } = row.Int("skill_id");

    public int AttackId { get; } = row.Int("normal_atk_id");

    public int AttackMin { get; } = row.Int("atk_min");

    public int AttackMax { get; } = row.Int("atk_max");

    /// <summary>Hundredths of a cell.</summary>
    public int AttackRange { get; } = row.Int("atk_range");

    public bool CanMove { get; } = row.Bool("movable");

    public int Hp { get; } = row.Int("hp_max");

    /// <summary>Hit points per second.</summary>
    public int HpRecover { get; } = row.Int("hp_recover");

    public int ManaAtStart { get; } = row.Int("magic");

    public int ManaMax { get; } = row.Int("magic_max");

    public int Armour { get; } = row.Int("physic_defence");

    /// <summary>Percent.</summary>
    public int MagicDefence { get; } = row.Int("magic_defence");

    /// <summary>Ten-thousandths.</summary>
    public int Dodge { get; } = row.Scaled("dodge", 100);

    /// <summary>Row of the own half in which automatic placement begins.</summary>
    public int PreferredRow { get; } = row.Int("AiRowPos");

    /// <summary>The same hero with one star.</summary>
    public int BaseId => Id - Star + 1;
}
