/*
 * Turns one JSON source into the config rows, core tables and mode texts that MatchContent loads.
 * Parse runs the private constructor, which does all the work in one pass: core tables are kept as
 * JSON text, row tables become sections of text values, and modes are merged with their parents. A
 * missing table or mode ends in an InvalidDataException, so no half-filled object gets out.
 */
using System.Text.Json.Nodes;

namespace Mirevo.BattleCore;

/// <summary>
/// Makes the battle data out of its one source file, in which heroes stand with their first star only and modes only with what
/// makes them different.
/// </summary>
public sealed class MatchSource
{
    static readonly string[] _rowTables = ["characters", "synergies", "skills", "skill_objects", "buffs", "equipment"];
    static readonly string[] _coreTables = ["star_rules", "drops", "pick_rounds", "orange_cards_per_match", "damage", "plans", "rivals"];

    MatchSource(JsonObject source)
    {
        // Runs before the rows, so a source without star_rules has already failed when AddStars
        // reads them.
        foreach (var table in _coreTables)
            Config.Core.Set(table, source[table]?.ToJsonString() ?? throw Missing(table));
        foreach (var table in _rowTables)
        {
            foreach (var row in source[table]?.AsArray() ?? throw Missing(table))
            {
                if (table == "characters")
                    AddStars(row!.AsObject(), source["star_rules"]!);
                else
                    AddRow(row!.AsObject());
            }
        }
        foreach (var (name, _) in source["modes"]?.AsObject() ?? throw Missing("modes"))
            Modes.Add(name, Resolve(source, name).ToJsonString());
    }

    public ConfigBlob Config { get; } = new();

    /// <summary>Complete mode files by name.</summary>
    public SortedDictionary<string, string> Modes { get; } = new(StringComparer.Ordinal);

    public static MatchSource Parse(string json) => new(JsonNode.Parse(json)!.AsObject());

    /// <summary>
    /// Builds the parent first, by recursion up the chain of "extends", then lays this mode's own
    /// entries over that copy.
    /// </summary>
    static JsonObject Resolve(JsonObject source, string name)
    {
        var mode = source["modes"]![name]?.AsObject() ?? throw Missing($"modes.{name}");
        if (mode["extends"] is not { } parent)
            return mode.DeepClone().AsObject();

        var full = Resolve(source, parent.GetValue<string>());
        // An entry replaces the parent's whole value of that name: a mode with its own "Common"
        // keeps nothing of the parent's. Values are cloned because a JsonNode can have only one
        // parent.
        foreach (var (key, value) in mode)
        {
            if (key is "extends" or "override")
                continue;
            full[key] = value?.DeepClone();
        }
        foreach (var (path, value) in mode["override"]?.AsObject() ?? [])
        {
            var steps = path.Split('.');
            // For "Common.Player.MaxHp" this walks to Common, then Player, and the next line sets
            // MaxHp there. Objects on the way must exist; the last name may be new.
            var owner = steps[..^1].Aggregate(full, (node, step) => node[step]?.AsObject() ?? throw Missing($"modes.{name}: {path}"));
            owner[steps[^1]] = value?.DeepClone();
        }
        return full;
    }

    static InvalidDataException Missing(string what) => new($"The match source lacks \"{what}\".");

    static string TextOf(JsonNode? value) => value switch
    {
        null => "",
        JsonValue single when single.TryGetValue<bool>(out var flag) => flag ? "1" : "0",
        JsonValue single when single.TryGetValue<string>(out var text) => text,
        _ => value.ToJsonString(),
    };

    /// <summary>
    /// Every star is computed from the untouched first-star hero, so factors don't build up from
    /// star to star.
    /// </summary>
    void AddStars(JsonObject hero, JsonNode rules)
    {
        for (var star = 0; star < hero["max_star"]!.GetValue<int>(); star++)
        {
            var row = hero.DeepClone().AsObject();
            // Ids run on by star: id 100 with max_star 3 takes 100, 101 and 102, which other rows
            // must leave free.
            foreach (var key in (string[])["id", "sort_index", "star"])
                row[key] = hero[key]!.GetValue<int>() + star;
            foreach (var key in (string[])["hp", "hp_max"])
                row[key] = Times(hero[key]!, rules["hp"]![star]!);
            foreach (var key in (string[])["atk_min", "atk_max"])
                row[key] = Times(hero[key]!, rules["attack"]![star]!);
            foreach (var key in (string[])["physic_defence", "magic_defence"])
                row[key] = Plus(hero[key]!, rules["defence_add"]![star]!);
            row["level"] = Plus(hero["level"]!, rules["level_add"]![star]!);
            AddRow(row);
        }
    }

    /// <summary>
    /// Decimal keeps factors exact, and halves round away from zero: 5 × 0.5 gives 3.
    /// </summary>
    static int Times(JsonNode value, JsonNode factor) =>
        (int)Math.Round(value.GetValue<decimal>() * factor.GetValue<decimal>(), MidpointRounding.AwayFromZero);

    static int Plus(JsonNode value, JsonNode addition) => value.GetValue<int>() + addition.GetValue<int>();

    void AddRow(JsonObject row)
    {
        var section = new ConfigSection(TextOf(row["id"]));
        foreach (var (key, value) in row)
            if (key != "id")
                section.Set(key, TextOf(value));
        Config.Rows.Add(section);
    }
}
