using System.Text.Json.Nodes;
using Mirevo.BattleCore;
using Mirevo.Client.Config;

namespace Mirevo.ContentBuilder;

/// <summary>
/// Which effect belongs to which row of the battle data. Skills are named "Race-word Kind" ("Cinder Arc"), and effects after the
/// kind, in the colours of the race: a new skill of a known kind needs nothing here.
/// </summary>
static class EffectRows
{
    /// <summary>Shows the first effect on the caster and the second between caster and target.</summary>
    const EET CastAndStrike = EET.EET_EMoWuShi;

    /// <summary>Kinds that look like another one.</summary>
    static readonly Dictionary<string, string> _otherKinds = new() { ["contraption"] = "automaton" };

    /// <summary>How somebody of another race shoots, such as a creep.</summary>
    const string CommonTone = "lanternfolk";

    /// <summary>What flies has a row for each race, as many ids after the common one.</summary>
    const int IdsPerRace = 100;

    const int FirstRace = 341000, FirstClass = 342000;

    /// <summary>An effect row. The names are those of effects; <paramref name="Figure"/> is a figure.</summary>
    /// <param name="Third">What only a few kinds show beside the others.</param>
    /// <param name="Line">Between two figures.</param>
    sealed record Look(string First, string Second = "", string Third = "", string Line = "", string Hit = "", string Figure = "",
        EET Kind = EET.EET_Normal, bool Fades = false, string Sound = "", int Fall = 0);

    /// <summary>What skills and attacks send out. Each race has its own; a name with "_" at the end exists for all of them.</summary>
    static readonly Dictionary<int, Look> _shots = new()
    {
        [500000] = new("shot_plain_", Hit: "hit_magic_"), // the figure that shoots sounds itself
        [500001] = new("shot_arrow_", Hit: "hit_arrow", Fall: -5, Sound: "shot_arrow"),
        [500002] = new("shot_lob_", Hit: "strider_hit_", Fall: -16, Sound: "shot_lob"),
        [500003] = new("shot_hex_", Hit: "hexer_hit_", Fall: -7, Sound: "shot_hex"),
        [500004] = new("shot_bolt_", Hit: "tinker_hit_", Kind: EET.EET_TuFu, Fall: -4, Sound: "shot_bolt"),
        [500005] = new("shot_spark_", Hit: "sparkweaver_hit_", Sound: "shot_spark"),
        [500006] = new("closing_ring_", Hit: "tempest_area_", Kind: EET.EET_KaErLeiJi),
        [500007] = new("ride_wave_", Hit: "pounce_hit_", Kind: EET.EET_ShuiYuanSu),
        [500008] = new("ride_sand_", Hit: "pounce_hit_", Kind: EET.EET_ShaWang),
        [500009] = new("ride_bats_", Hit: "ambush_hit_", Kind: EET.EET_BianFu),
        [500010] = new("", Figure: "m021", Kind: EET.EET_ChuanZhang),
        [500011] = new("", Hit: "whirl_area_", Kind: EET.EET_JianSheng),
        [500012] = new("arrow_mark_", Hit: "rain_area_", Kind: EET.EET_RangeSkill, Sound: "shot_lob"),
    };

    static readonly Dictionary<int, Look> _states = new()
    {
        [200001] = new("buff_stun", Sound: "stun"),
        [200003] = new("buff_haste", Sound: "buff"),
        [200004] = new("buff_might", Kind: EET.EET_Largen, Sound: "buff"),
        [200005] = new("buff_bare", Figure: "m001", Kind: EET.EET_TransFormation, Sound: "debuff"),
        [200006] = new("beam_sap", Kind: EET.EET_WithSource, Sound: "debuff"),
        [200007] = new("buff_unseen", Kind: EET.EET_HuiJin, Sound: "buff"),
        [200008] = new("buff_stone", Kind: EET.EET_Stone, Sound: "stun"),
        [200009] = new("thrown_up", Kind: EET.EET_JuYa, Fades: true, Sound: "stun"),
        [200010] = new("buff_stun", Kind: EET.EET_ChaoXiBlowUp, Sound: "stun"),
        [200011] = new("buff_frost", Kind: EET.EET_BingFu, Sound: "stun"),
        [200012] = new("buff_lift", Kind: EET.EET_KaErChuiFeng, Sound: "stun"),
        [200014] = new("buff_might", Kind: EET.EET_ZhanShen, Sound: "buff"),
        [200015] = new("sent_call", Kind: EET.EET_ShuShi, Sound: "buff"),
        [200016] = new("guard_own", "guard_other", Kind: EET.EET_ChenLunShouWei, Sound: "buff"),
        [200017] = new("", Kind: EET.EET_JingJi, Sound: "buff"),
    };

    /// <summary>Kinships whose help lasts. It is seen for a moment only, then the heads are free.</summary>
    static readonly Dictionary<string, string> _kinships =
        new() { ["Frostmane"] = "buff_frost", ["Chanter"] = "buff_mana", ["Barkborn"] = "buff_regen" };

    /// <summary>How the classes strike. All others do it by the magic of their race.</summary>
    static readonly Dictionary<string, string> _blows = new()
    {
        ["Duelist"] = "hit_blade", ["Stalker"] = "hit_blade", ["Warden"] = "hit_blunt", ["Brute"] = "hit_blunt", ["Tinker"] = "hit_blunt",
    };

    /// <summary>Kinds of skills that do not sound like their race.</summary>
    static readonly Dictionary<string, string> _sounds = new()
    {
        ["mend"] = "heal", ["anthem"] = "heal", ["chorus"] = "heal", ["bulwark"] = "shield", ["banner"] = "shield", ["palisade"] = "shield",
        ["automaton"] = "summon", ["ambush"] = "leap", ["pounce"] = "leap", ["tempest"] = "storm_cloud",
    };

    public static BattleTable Table(Build build, MatchSource match)
    {
        var table = new BattleTable("EffectInfo_DT", "id", "EffectType", "ParticleFadeOut", "LocationRule", "ScaleRule", "AttachSocket",
            "AttachSocket_2", "EndSocket", "bIsParabola", "graviteASpeed", "ParticleTemplate", "ParticleTemplate_2",
            "ParticleTemplate_Advanced", "ParticleTemplate_End", "SpecialEffectMesh", "SpecialEffectPartical", "AudioAsset");
        var rows = match.Config.Rows.ToDictionary(row => row.Id);
        var kin = Kinship.In(match);
        foreach (var row in match.Config.Rows)
        {
            if (row.Text("skill_category") == "RoleSkill")
                AddSkill(row);
            else if (row.Has("movable") && row.Int("type") == (int)CharacterKind.Summoned)
                Add(row.Id, new("summoned", Fades: true));
            else if (_shots.TryGetValue(row.Id, out var shot))
                AddShots(row.Id, shot);
            else if (_states.TryGetValue(row.Id, out var state))
                Add(row.Id, state);
            else if (row.Name[0] == '2' && _kinships.TryGetValue(row.Text("name").Split(' ')[0], out var help))
                Add(row.Id, new(help, Fades: true));
        }
        foreach (var kinship in kin)
            if (kinship.Id < FirstClass)
                Add(kinship.Id, new("hit_magic_" + kinship.Name.ToLowerInvariant(), Fades: true));
            else if (_blows.TryGetValue(kinship.Name, out var blow))
                Add(kinship.Id, new(blow, Fades: true));
        return table;

        void AddSkill(ConfigSection skill)
        {
            var kind = skill.Text("name").Split(' ')[^1].ToLowerInvariant();
            kind = _otherKinds.GetValueOrDefault(kind, kind);
            var race = rows.TryGetValue(skill.Int("releaser"), out var hero) && rows.TryGetValue(hero.Int("raceskill1_id"), out var own)
                ? own.Text("name").ToLowerInvariant() : "";
            var strikesLater = JsonNode.Parse(skill.Text("effects"))!.AsArray()
                .Any(effect => effect!["object"] is { } shot && _shots.TryGetValue((int)shot, out var sent) && sent.Hit.Length > 0);
            var (cast, strike) = ($"{kind}_cast_{race}", $"{kind}_strike_{race}");
            if (!build.Effects.ContainsKey(cast))
                throw UnknownKind(build, skill, cast, kind, strikesLater ? cast : strike);
            Add(skill.Id, (strikesLater ? new Look(cast) : kind switch
            {
                "mend" => new Look("mend_ground", cast, $"mend_hit_{race}", "beam_mend", Kind: EET.EET_LingHunShouWei),
                "decree" => new Look(cast, Line: strike, Kind: EET.EET_SKAnim),
                _ => new Look(cast, strike, Kind: CastAndStrike),
            }) with { Fades = true, Sound = _sounds.GetValueOrDefault(kind, "skill_" + race) });
        }

        void AddShots(int id, Look shot)
        {
            AddShot(id, CommonTone);
            foreach (var race in kin.Where(kinship => kinship.Id < FirstClass))
                AddShot(id + (race.Id - FirstRace) * IdsPerRace, race.Name.ToLowerInvariant());

            void AddShot(int row, string tone) => Add(row, shot with { First = InTone(shot.First, tone), Hit = InTone(shot.Hit, tone) });
        }

        static string InTone(string name, string tone) => name.EndsWith('_') ? name + tone : name;

        void Add(int id, Look look) =>
            table.Add(id, look.Kind, look.Fades, "SnapToTarget", "KeepRelative", SocketOf(look.First), SocketOf(look.Second), "e_spine",
                look.Fall != 0, look.Fall, KeyOf(look.First, id), KeyOf(look.Second, id), KeyOf(look.Third, id), KeyOf(look.Hit, id),
                look.Figure == "" ? "" : $"Role/Templates/{look.Figure}:{look.Figure}", KeyOf(look.Line, id),
                look.Sound == "" ? "" : "Sound/Role:" + look.Sound);

        // What flies has none of its own: it leaves from the middle of the figure.
        string SocketOf(string name) => name.StartsWith("shot_", StringComparison.Ordinal) ? "e_spine"
            : build.EffectSockets.GetValueOrDefault(name, "root") is not "root" and var socket ? socket : "None";

        /// <param name="last">Kinds that have this effect have all that the skill shows.</param>
        static SourceException UnknownKind(Build build, ConfigSection skill, string cast, string kind, string last)
        {
            var ending = last[kind.Length..];
            var known = build.Effects.Keys.Where(name => name.EndsWith(ending, StringComparison.Ordinal))
                .Select(name => name[..^ending.Length]).Order(StringComparer.Ordinal);
            return MatchStep.PlaceOf(build.Sources, $"{skill.Id}").Fault("MC802", $"there is no effect '{cast}'. "
                + $"The last word of a skill's name says how it looks: {string.Join(", ", known)}, or a word with effects of its own");
        }

        string KeyOf(string name, int row)
            => name == ""
                ? "" : build.Effects.GetValueOrDefault(name)
                ?? throw MatchStep.PlaceOf(build.Sources, $"{row}")
                .Fault("MC802", $"there is no effect '{name}', which a skill of this kind shows");
    }
}
