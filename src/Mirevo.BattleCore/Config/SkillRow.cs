using System.Text.Json.Nodes;

namespace Mirevo.BattleCore;

/// <summary>A hero's skill or normal attack.</summary>
public sealed class SkillRow(ConfigSection row)
{
    public int Id { get; } = row.Id;

    public string Name { get; } = row.Text("name");

    /// <summary>Hundredths of a cell.</summary>
    public int Range { get; } = row.Int("skill_range");

    /// <summary>Milliseconds between two uses.</summary>
    public int Cooldown { get; } = row.Scaled("atk_cd", 1000);

    public int CooldownAtStart { get; } = row.Scaled("init_cd", 1000);

    /// <summary>Milliseconds from the beginning to the effect.</summary>
    public int Lead { get; } = row.Scaled("atk_anim_time_0", 1000);

    /// <summary>Milliseconds from the effect to the end.</summary>
    public int Recovery { get; } = row.Scaled("atk_anim_aftertime_0", 1000);

    /// <summary>What a ranged attack shoots; 0 for none.</summary>
    public int ShotId { get; } = row.Int("skill_object");

    public SkillEffect[] Effects { get; } = Parse(row.Text("effects"));

    static SkillEffect[] Parse(string text)
    {
        SkillEffect[] effects = text.Length == 0 ? [] : [.. JsonNode.Parse(text)!.AsArray().Select(effect => new SkillEffect(effect!))];
        for (var i = 1; i < effects.Length; i++)
            effects[i].Follow(effects[i - 1]);
        return effects;
    }
}
