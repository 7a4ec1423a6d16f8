using System.Collections.Frozen;
using System.Globalization;
using System.Text.Json.Nodes;

namespace Mirevo.BattleCore;

/// <summary>All tables that the rules need. Read once, shared by all matches, never changed.</summary>
public sealed class MatchContent
{
    const int FirstRace = 341000;
    const int FirstClass = 342000;

    readonly Dictionary<string, ModeRules> modes = [];
    readonly sbyte[] synergyIndexes = new sbyte[200];

    public MatchContent(ConfigBlob config)
    {
        Characters = Table('1', row => new CharacterRow(row), row => row.Id);
        Buffs = Table('2', row => new BuffRow(row), row => row.Id);
        Shots = Table('5', row => new ShotRow(row), row => row.Id);
        Equipment = Table('6', row => new EquipmentRow(row), row => row.Id);
        var skills = config.Rows.Where(row => row.Name[0] == '3').ToLookup(row => row.Text("skill_category") is "RaceSkill" or "ProSkill");
        Synergies = skills[true].Select(row => new SynergyRow(row)).ToFrozenDictionary(row => row.Id);
        Skills = skills[false].Select(row => new SkillRow(row)).ToFrozenDictionary(row => row.Id);
        SynergiesInOrder = [.. Synergies.Values.OrderBy(row => row.Id)];
        Array.Fill(synergyIndexes, (sbyte)-1);
        for (var i = 0; i < SynergiesInOrder.Length; i++) synergyIndexes[Slot(SynergiesInOrder[i].Id)] = (sbyte)i;
        BasicItems = [.. Equipment.Values.Where(row => row is { Quality: 1, IsConsumable: false }).Select(row => row.Id).Order()];
        Consumables = [.. Equipment.Values.Where(row => row.IsConsumable).Select(row => row.Id).Order()];

        var core = config.Core;
        Drops = Entries(core, "drops").ToFrozenDictionary(drop => drop.Key, drop => (drop.Value[0]!.GetValue<int>(), drop.Value[1]!.GetValue<int>()));
        PickRounds = [.. Entries(core, "pick_rounds").Select(round =>
            new PickRound(round.Key, round.Value["count"]!.GetValue<int>(), round.Value["quality"]!.GetValue<int>()))];
        OrangeCards = core.Int("orange_cards_per_match");
        Copies = [.. JsonNode.Parse(core.Text("star_rules"))!["copies"]!.AsArray().Select(copies => copies!.GetValue<int>())];
        Attack = [.. JsonNode.Parse(core.Text("star_rules"))!["attack"]!.AsArray().Select(factor => (int)(factor!.GetValue<decimal>() * 100))];
        var damage = JsonNode.Parse(core.Text("damage"))!;
        StageDamage = new Stages(damage["base_by_round"]);
        MostDamage = damage["cap"]!.GetValue<int>();
        CreepDamage = damage["creep_per_unit"]!.GetValue<int>();
        MostCreepDamage = damage["creep_cap"]!.GetValue<int>();

        FrozenDictionary<int, T> Table<T>(char digit, Func<ConfigSection, T> make, Func<T, int> id) =>
            config.Rows.Where(row => row.Name[0] == digit || digit == '2' && row.Name[0] == '4').Select(make).ToFrozenDictionary(id);
    }

    /// <summary>Heroes with each number of stars, summoned units and creeps.</summary>
    public FrozenDictionary<int, CharacterRow> Characters { get; }

    public FrozenDictionary<int, SkillRow> Skills { get; }

    public FrozenDictionary<int, BuffRow> Buffs { get; }

    public FrozenDictionary<int, ShotRow> Shots { get; }

    public FrozenDictionary<int, EquipmentRow> Equipment { get; }

    public FrozenDictionary<int, SynergyRow> Synergies { get; }

    public SynergyRow[] SynergiesInOrder { get; }

    public int[] BasicItems { get; }

    public int[] Consumables { get; }

    /// <summary>Items and consumables that a won creep round drops.</summary>
    public FrozenDictionary<int, (int Items, int Consumables)> Drops { get; }

    public PickRound[] PickRounds { get; }

    /// <summary>How many heroes of the highest quality take part in a match.</summary>
    public int OrangeCards { get; }

    /// <summary>Copies from the pool that a piece of 1, 2, 3 stars stands for.</summary>
    public int[] Copies { get; }

    /// <summary>Growth of attacks by stars, in hundredths.</summary>
    public int[] Attack { get; }

    /// <summary>The part of a lost fight's damage that depends on the round.</summary>
    public Stages StageDamage { get; }

    public int MostDamage { get; }

    public int CreepDamage { get; }

    public int MostCreepDamage { get; }

    public IReadOnlyDictionary<string, ModeRules> Modes => modes;

    /// <summary>Everything from the source file, modes included.</summary>
    public static MatchContent FromSource(string json)
    {
        var source = MatchSource.Parse(json);
        var content = new MatchContent(source.Config);
        foreach (var mode in source.Modes.Values) content.AddMode(mode);
        return content;
    }

    /// <summary>Takes in a packaged mode file.</summary>
    public ModeRules AddMode(string json)
    {
        var mode = ModeRules.Parse(json);
        modes[mode.Key] = mode;
        return mode;
    }

    /// <summary>Position in <see cref="SynergiesInOrder"/>; −1 for no synergy.</summary>
    public int SynergyIndex(int id) => id == 0 ? -1 : synergyIndexes[Slot(id)];

    // Races and classes have numbers below 100 each.
    static int Slot(int id) => id < FirstClass ? id - FirstRace : id - FirstClass + 100;

    static IEnumerable<KeyValuePair<int, JsonNode>> Entries(ConfigSection core, string table) =>
        JsonNode.Parse(core.Text(table))!.AsObject().Select(entry => KeyValuePair.Create(int.Parse(entry.Key, CultureInfo.InvariantCulture), entry.Value!));
}
