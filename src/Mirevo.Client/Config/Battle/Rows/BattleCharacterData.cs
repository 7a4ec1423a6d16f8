namespace Mirevo.Client.Config;

/// <summary>Numbers of a piece, creep or summoned unit with one number of stars.</summary>
public struct BattleCharacterData
{
    public int id, sort_index, type, raceskill1_id, raceskill2_id, proskill_id, movable, skill_id, normal_atk_id,
        evolutioned_normal_atk_id, atk_min, atk_max, atk_range, move_speed, hp, hp_max, hp_recover, magic, magic_max, magic_recover,
        physic_defence, magic_defence, damage_earn_magic_max_value, radius, level, star, max_star, rare, default_count;
    public float skill_enhance, dodge, mesh_scale, player_damage_percent;
    public int AiRowPos;

    /// <summary>The same for all stars of a hero.</summary>
    public readonly int withOutStarId => id / 10;

    /// <summary>A hero, not a creep or a summoned unit.</summary>
    public readonly bool CheckNormalChess => type is 1 or 4 or 5 or 6;

    public readonly bool CheckSummonChess => type == 2;
}
