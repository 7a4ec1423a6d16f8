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

    /// <summary>How somebody of another race shoots, such as a creep.</summary>
    const string CommonTone = "lanternfolk";

    /// <summary>What flies has a row for each race, as many ids after the common one.</summary>
    const int IdsPerRace = 100;

    const int FirstRace = 341000, FirstClass = 342000;

    /// <param name="Hit">Ends with "_" if there is one for each race.</param>
    /// <param name="Fall">How fast it falls, in cells per second squared; 0 flies straight.</param>
    /// <param name="IsHeard">False for the common shot: the figure that shoots sounds itself.</param>
    sealed record Shot(string Name, string Hit, int Fall = 0, bool IsHeard = true);

    static readonly Dictionary<int, Shot> shots = new()
    {
        [500000] = new("shot_plain", "hit_magic_", IsHeard: false), [500001] = new("shot_arrow", "hit_arrow", -5),
        [500002] = new("shot_lob", "strider_hit_", -16), [500003] = new("shot_hex", "hexer_hit_", -7),
        [500004] = new("shot_bolt", "tinker_hit_", -4), [500005] = new("shot_spark", "sparkweaver_hit_"),
    };

    static readonly Dictionary<int, (string Effect, string Sound)> states = new()
    {
        [200001] = ("buff_stun", "stun"), [200003] = ("buff_haste", "buff"), [200004] = ("buff_might", "buff"),
        [200005] = ("buff_bare", "debuff"), [200006] = ("buff_weaken", "debuff"), [200007] = ("buff_unseen", "buff"),
    };

    /// <summary>Kinships whose help lasts. It is seen for a moment only, then the heads are free.</summary>
    static readonly Dictionary<string, string> kinships =
        new() { ["Frostmane"] = "buff_frost", ["Chanter"] = "buff_mana", ["Barkborn"] = "buff_regen" };

    /// <summary>How the classes strike. All others do it by the magic of their race.</summary>
    static readonly Dictionary<string, string> blows = new()
    {
        ["Duelist"] = "hit_blade", ["Stalker"] = "hit_blade", ["Warden"] = "hit_blunt", ["Brute"] = "hit_blunt", ["Tinker"] = "hit_blunt",
    };

    /// <summary>Kinds of skills that do not sound like their race.</summary>
    static readonly Dictionary<string, string> sounds = new()
    {
        ["mend"] = "heal", ["anthem"] = "heal", ["chorus"] = "heal", ["bulwark"] = "shield", ["banner"] = "shield", ["palisade"] = "shield",
        ["automaton"] = "summon", ["ambush"] = "leap", ["pounce"] = "leap", ["tempest"] = "storm_cloud",
    };

    public static BattleTable Table(Build build, MatchSource match)
    {
        var table = new BattleTable("EffectInfo_DT", "id", "EffectType", "ParticleFadeOut", "LocationRule", "ScaleRule", "AttachSocket",
            "AttachSocket_2", "EndSocket", "bIsParabola", "graviteASpeed", "ParticleTemplate", "ParticleTemplate_2",
            "ParticleTemplate_End", "AudioAsset");
        var rows = match.Config.Rows.ToDictionary(row => row.Id);
        var kin = Kinship.In(match);
        foreach (var row in match.Config.Rows)
        {
            if (row.Text("skill_category") == "RoleSkill")
                AddSkill(row);
            else if (row.Has("movable") && row.Int("type") == (int)CharacterKind.Summoned)
                Add(row.Id, Plain, true, "summoned");
            else if (shots.TryGetValue(row.Id, out var shot))
                AddShots(row.Id, shot);
            else if (states.TryGetValue(row.Id, out var state))
                Add(row.Id, state.Effect == "buff_might" ? "EET_Largen" : Plain, false, state.Effect, sound: state.Sound);
            else if (row.Name[0] == '2' && kinships.TryGetValue(row.Text("name").Split(' ')[0], out var help))
                Add(row.Id, Plain, true, help);
        }
        foreach (var kinship in kin)
            if (kinship.Id < FirstClass)
                Add(kinship.Id, Plain, true, "hit_magic_" + kinship.Name.ToLowerInvariant());
            else if (blows.TryGetValue(kinship.Name, out var blow))
                Add(kinship.Id, Plain, true, blow);
        return table;

        void AddSkill(ConfigSection skill)
        {
            var kind = skill.Text("name").Split(' ')[^1].ToLowerInvariant();
            kind = otherKinds.GetValueOrDefault(kind, kind);
            var race = rows.TryGetValue(skill.Int("releaser"), out var hero) && rows.TryGetValue(hero.Int("raceskill1_id"), out var own)
                ? own.Text("name").ToLowerInvariant() : "";
            var flies = JsonNode.Parse(skill.Text("effects"))!.AsArray()
                .Any(effect => effect!["object"] is { } shot && shots.ContainsKey((int)shot));
            var sound = sounds.GetValueOrDefault(kind, "skill_" + race);
            if (flies)
                Add(skill.Id, Plain, true, $"{kind}_cast_{race}", sound: sound);
            else
                Add(skill.Id, CastAndStrike, true, $"{kind}_cast_{race}", $"{kind}_strike_{race}", sound: sound);
        }

        void AddShots(int id, Shot shot)
        {
            AddShot(id, CommonTone);
            foreach (var race in kin.Where(kinship => kinship.Id < FirstClass))
                AddShot(id + (race.Id - FirstRace) * IdsPerRace, race.Name.ToLowerInvariant());

            void AddShot(int row, string tone) =>
                Add(row, Plain, false, $"{shot.Name}_{tone}", hit: shot.Hit.EndsWith('_') ? shot.Hit + tone : shot.Hit,
                    sound: shot.IsHeard ? shot.Name : "", fall: shot.Fall);
        }

        void Add(int id, string type, bool fades, string first, string second = "", string hit = "", string sound = "", int fall = 0) =>
            table.Add(id, type, fades, "SnapToTarget", "KeepRelative", SocketOf(first), SocketOf(second), "e_spine", fall != 0, fall,
                KeyOf(first, id), KeyOf(second, id), KeyOf(hit, id), sound == "" ? "" : "Sound/Role:" + sound);

        // What flies has none of its own: it leaves from the middle of the figure.
        string SocketOf(string name) => name.StartsWith("shot_", StringComparison.Ordinal) ? "e_spine"
            : build.EffectSockets.GetValueOrDefault(name, "root") is not "root" and var socket ? socket : "None";

        string KeyOf(string name, int row)
            => name == ""
                ? "" : build.Effects.GetValueOrDefault(name)
                ?? throw MatchStep.PlaceOf(build.Sources, $"{row}")
                .Fault("MC802", $"there is no effect '{name}', which a skill of this kind shows");
    }
}
