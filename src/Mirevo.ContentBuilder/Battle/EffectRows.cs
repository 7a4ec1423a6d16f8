using System.Text.Json.Nodes;
using Mirevo.BattleCore;

namespace Mirevo.ContentBuilder;

/// <summary>
/// Which effect belongs to which row of the battle data. Skills are named "Race-word Kind" ("Cinder Arc"), and effects after the
/// kind, in the colours of the race: a new skill of a known kind needs nothing here.
/// </summary>
static class EffectRows
{
    /// <summary>Shows the first effect on the caster and the second between caster and target.</summary>
    const string CastAndStrike = "EET_EMoWuShi", Plain = "EET_Normal";

    /// <summary>Kinds that look like another one.</summary>
    static readonly Dictionary<string, string> otherKinds = new() { ["contraption"] = "automaton" };

    /// <summary>All heroes share the rows of what flies, so it has one colour.</summary>
    const string ShotTone = "lanternfolk";

    static readonly Dictionary<int, string> shots = new()
    {
        [500000] = "shot_plain", [500001] = "shot_arrow", [500002] = "shot_lob", [500003] = "shot_hex", [500004] = "shot_bolt", [500005] = "shot_spark",
    };

    static readonly Dictionary<int, string> states = new()
    {
        [200001] = "buff_stun", [200003] = "buff_haste", [200004] = "buff_might", [200005] = "buff_bare", [200006] = "buff_weaken", [200007] = "buff_unseen",
    };

    public static BattleTable Table(Build build, MatchSource match)
    {
        var table = new BattleTable("EffectInfo_DT", "id", "EffectType", "LocationRule", "ScaleRule", "AttachSocket", "AttachSocket_2", "graviteASpeed", "ParticleTemplate", "ParticleTemplate_2");
        var rows = match.Config.Rows.ToDictionary(row => row.Id);
        foreach (var row in match.Config.Rows)
        {
            if (row.Text("skill_category") == "RoleSkill") AddSkill(row);
            else if (shots.TryGetValue(row.Id, out var shot)) Add(row.Id, Plain, "None", $"{shot}_{ShotTone}");
            else if (states.TryGetValue(row.Id, out var state)) Add(row.Id, Plain, "m_buff", state);
        }
        return table;

        void AddSkill(ConfigSection skill)
        {
            var kind = skill.Text("name").Split(' ')[^1].ToLowerInvariant();
            kind = otherKinds.GetValueOrDefault(kind, kind);
            var race = rows.TryGetValue(skill.Int("releaser"), out var hero) && rows.TryGetValue(hero.Int("raceskill1_id"), out var kin) ? kin.Text("name").ToLowerInvariant() : "";
            var flies = JsonNode.Parse(skill.Text("effects"))!.AsArray().Any(effect => effect!["object"] is { } shot && shots.ContainsKey((int)shot));
            if (flies) Add(skill.Id, Plain, "m_buff", $"{kind}_cast_{race}");
            else Add(skill.Id, CastAndStrike, "m_buff", $"{kind}_cast_{race}", $"{kind}_strike_{race}");
        }

        void Add(int id, string type, string socket, string first, string second = "")
            => table.Add(id, type, "SnapToTarget", "KeepRelative", socket, socket, -40, KeyOf(first, id), second == "" ? "" : KeyOf(second, id));

        string KeyOf(string name, int row)
            => build.Effects.GetValueOrDefault(name) ?? throw MatchStep.PlaceOf(build.Sources, $"{row}").Fault("MC802", $"there is no effect '{name}', which a skill of this kind shows");
    }
}
