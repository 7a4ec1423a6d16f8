using System.Collections.Frozen;
using System.Globalization;
using System.Text.Json.Nodes;

namespace Mirevo.BattleCore;

/// <summary>All tables that the rules need. Read once, shared by all matches, never changed.</summary>
public sealed class MatchContent
{
    const int FirstRace = 341000;
    const int FirstClass = 342000;

    readonly Dictionary<string, ModeRules> _modes = [];
    readonly sbyte[] _synergyIndexes = new sbyte[200];

    public MatchContent(ConfigBlob config)
    {
        // The first digit of a row's id tells its table.
        Characters = Table("1", row => new CharacterRow(row));
        Buffs = Table("24", row => new BuffRow(row));
        Shots = Table("5", row => new ShotRow(row));
        Equipment = Table("67", row => new EquipmentRow(row));
        Skills = Table("3", row => IsSynergy(row) ? null : new SkillRow(row));
        Synergies = Table("3", row => IsSynergy(row) ? new SynergyRow(row) : null);

        SynergiesInOrder = [.. Synergies.Values.OrderBy(row => row.Id)];
        Array.Fill(_synergyIndexes, (sbyte)-1);
        for (var i = 0; i < SynergiesInOrder.Length; i++)
        {
            var (id, slot) = (SynergiesInOrder[i].Id, Slot(SynergiesInOrder[i].Id));
            if ((uint)slot >= (uint)_synergyIndexes.Length)
                throw new InvalidDataException($"{id}: races are {FirstRace} + n and classes {FirstClass} + n, n being below 100.");
            _synergyIndexes[slot] = (sbyte)i;
        }
        BasicItems = [.. Equipment.Values.Where(row => row is { Quality: 1, IsConsumable: false }).Select(row => row.Id).Order()];
        Consumables = [.. Equipment.Values.Where(row => row.IsConsumable).Select(row => row.Id).Order()];

        var core = config.Core;
        Drops = Entries(core, "drops").ToFrozenDictionary(drop => drop.Key, drop => (Int(drop.Value[0]), Int(drop.Value[1])));
        PickRounds =
        [
            .. Entries(core, "pick_rounds").Select(pick => new PickRound(pick.Key, Int(pick.Value["count"]), Int(pick.Value["quality"]))),
        ];
        Plans = [.. JsonNode.Parse(core.Text("plans"))!.AsObject().Select(plan => new BotPlan(plan.Key, plan.Value!))];
        Rivals = new RivalTable(JsonNode.Parse(core.Text("rivals"))!);
        OrangeCards = core.Int("orange_cards_per_match");
        var stars = JsonNode.Parse(core.Text("star_rules"))!;
        StarAttack = [.. stars["attack"]!.AsArray().Select(factor => (int)(factor!.GetValue<decimal>() * 100))];
        var damage = JsonNode.Parse(core.Text("damage"))!;
        StageDamage = new Stages(damage["base_by_round"]);
        MostDamage = Int(damage["cap"]);
        CreepDamage = Int(damage["creep_per_unit"]);
        MostCreepDamage = Int(damage["creep_cap"]);

        FrozenDictionary<int, T> Table<T>(string digits, Func<ConfigSection, T?> make) where T : class =>
            config.Rows.Where(row => digits.Contains(row.Name[0])).Select(row => KeyValuePair.Create(row.Id, make(row)))
                .Where(row => row.Value is not null).ToFrozenDictionary(row => row.Key, row => row.Value!);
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

    /// <summary>What computer players choose from; the first one is the plainest.</summary>
    public BotPlan[] Plans { get; }

    public RivalTable Rivals { get; }

    /// <summary>How many heroes of the highest quality take part in a match.</summary>
    public int OrangeCards { get; }

    /// <summary>Growth of attacks by stars, in hundredths.</summary>
    public int[] StarAttack { get; }

    /// <summary>The part of a lost fight's damage that depends on the round.</summary>
    public Stages StageDamage { get; }

    public int MostDamage { get; }

    public int CreepDamage { get; }

    public int MostCreepDamage { get; }

    public IReadOnlyDictionary<string, ModeRules> Modes => _modes;

    /// <summary>Everything from the source file, modes included.</summary>
    public static MatchContent FromSource(string json)
    {
        var source = MatchSource.Parse(json);
        var content = new MatchContent(source.Config);
        foreach (var mode in source.Modes.Values)
            content.AddMode(mode);
        return content;
    }

    /// <summary>Takes in a packaged mode file.</summary>
    public ModeRules AddMode(string json)
    {
        var mode = ModeRules.Parse(json);
        _modes[mode.Key] = mode;
        return mode;
    }

    /// <summary>Position in <see cref="SynergiesInOrder"/>; −1 for no synergy.</summary>
    public int SynergyIndex(int id) => id == 0 ? -1 : _synergyIndexes[Slot(id)];

    // Races and classes have numbers below 100 each.
    static int Slot(int id) => id < FirstClass ? id - FirstRace : id - FirstClass + 100;

    static bool IsSynergy(ConfigSection row) => row.Text("skill_category") is "RaceSkill" or "ProSkill";

    static int Int(JsonNode? value) => value!.GetValue<int>();

    static IEnumerable<KeyValuePair<int, JsonNode>> Entries(ConfigSection core, string table) =>
        JsonNode.Parse(core.Text(table))!.AsObject()
            .Select(entry => KeyValuePair.Create(int.Parse(entry.Key, CultureInfo.InvariantCulture), entry.Value!));
}
